import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { HERO_HEIGHT } from './heights';

type HomeWidgetHeroProps = {
  title: string | null;
  subtitle: string | null;
  onPress: () => void;
};

/** Fills the top of the screen, including the status bar and the header. */
export const HomeWidgetHero = ({ title, subtitle, onPress }: HomeWidgetHeroProps) => {
  const { statusBarHeight } = useDimensions();
  return title ? (
    <View style={[styles.panel, { height: HERO_HEIGHT + statusBarHeight }]}>
      <Touchable
        accessibilityLabel={[title, subtitle].filter(Boolean).join(', ')}
        onPress={onPress}
        style={styles.area}
      >
        <Typography size="xl" uppercase style={styles.text}>
          {title}
        </Typography>
        {subtitle ? (
          <Typography size="sm" uppercase style={[styles.text, styles.subtitle]}>
            {subtitle}
          </Typography>
        ) : null}
      </Touchable>
    </View>
  ) : null;
};

const styles = createStyles({
  panel: { backgroundColor: '$backgroundColorInverted' },
  area: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: '$containerPadding',
    paddingVertical: '$unit * 3',
  },
  text: { color: '$textColorInverted' },
  subtitle: { marginTop: '$unit' },
});
