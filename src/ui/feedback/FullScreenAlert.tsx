import { Image, type StyleProp, View, type ViewStyle } from 'react-native';

import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type FullScreenAlertProps = {
  text: string;
  button?: { title: string; onPress: () => void };
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Shown instead of the whole app: the logo, a message and perhaps a button. */
export function FullScreenAlert({
  text,
  button,
  containerStyle,
  testID = 'FullScreenAlert',
}: FullScreenAlertProps) {
  return (
    <View testID={testID} style={[styles.screen, containerStyle]}>
      <View style={styles.content}>
        <Image
          source={require('../../assets/logo.png')}
          accessibilityLabel="KORVEL"
          testID={`${testID}_logo`}
          style={styles.logo}
        />
        <Typography
          size="xl"
          uppercase
          accessibilityRole="header"
          testID={`${testID}_text`}
          style={styles.text}
        >
          {text}
        </Typography>
      </View>
      {button ? (
        <Button
          title={button.title}
          onPress={button.onPress}
          testID={`${testID}_button`}
          style={styles.button}
        />
      ) : null}
    </View>
  );
}

const styles = createStyles({
  screen: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: {
    width: '$unit * 10',
    height: '$unit * 2',
    marginBottom: '$unit * 4',
    resizeMode: 'contain',
  },
  text: { textAlign: 'center' },
  button: { marginBottom: '$unit * 2' },
});
