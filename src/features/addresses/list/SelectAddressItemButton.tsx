import { createStyles } from '../../../ui/createStyles';
import { Touchable, type TouchableProps } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type SelectAddressItemButtonProps = Pick<TouchableProps, 'hitSlop' | 'testID'> & {
  title: string;
  /** What it acts on, for screen readers. */
  of: string;
  /** Without it there is no button. */
  onPress?: () => void;
};

export function SelectAddressItemButton({
  title,
  of,
  onPress,
  ...touchableProps
}: SelectAddressItemButtonProps) {
  return onPress ? (
    <Touchable
      {...touchableProps}
      accessibilityLabel={`${title}, ${of}`}
      onPress={onPress}
      style={styles.button}
    >
      <Typography size="sm" uppercase underline>
        {title}
      </Typography>
    </Touchable>
  ) : null;
}

const styles = createStyles({ button: { paddingHorizontal: '$unit' } });
