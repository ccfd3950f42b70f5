import { createStyles } from '../../../ui/createStyles';
import { Touchable, type TouchableProps } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type SelectAddressItemButtonProps = Pick<TouchableProps, 'hitSlop' | 'testID'> & {
  title: string;
  /** The address that the button acts on, for screen readers. */
  of: string;
  /** Without `onPress`, no button is rendered. */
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
