import { ScrollView, View } from 'react-native';

import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { Button, type ButtonVariant } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { FocusAwareStatusBar } from '../../ui/headers/FocusAwareStatusBar';
import { useDimensions } from '../../ui/layout/useDimensions';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';

type OnboardingButton = {
  title: string;
  pressHandler: () => void;
  testId: string;
  variant?: ButtonVariant;
};

type OnboardingScreenProps = {
  titleText: string;
  titleTestId: string;
  descriptionText?: string;
  buttons: readonly OnboardingButton[];
  pageCount: string;
};

/** One page of the onboarding: the question at the top, the buttons at the bottom. */
export function OnboardingScreen({
  titleText,
  titleTestId,
  descriptionText,
  buttons,
  pageCount,
}: OnboardingScreenProps) {
  const { statusBarHeight } = useDimensions();
  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      <View style={[styles.page, { paddingTop: statusBarHeight }]}>
        <ScrollView style={styles.question} contentContainerStyle={styles.texts}>
          <Typography size="sm" uppercase testID={appTestIDs.OnboardingScreen.onboardingSteps}>
            {pageCount}
          </Typography>
          <Typography
            size="xl"
            bold
            uppercase
            accessibilityRole="header"
            testID={titleTestId}
            style={styles.title}
          >
            {titleText}
          </Typography>
          <Typography>{descriptionText}</Typography>
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map(({ title, pressHandler, testId, variant }) => (
            <Button
              key={title}
              title={title}
              variant={variant}
              underline={variant === 'tertiary'}
              onPress={pressHandler}
              testID={testId}
              style={variant === 'secondary' && styles.outlined}
            />
          ))}
        </View>
      </View>
      <AndroidNavigationBackground />
    </>
  );
}

const styles = createStyles({
  page: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  question: { flex: 1 },
  texts: { padding: '$unit * 2', paddingTop: '$unit * 4' },
  title: { marginTop: '$unit * 4', marginBottom: '$unit * 2' },
  buttons: { padding: '$unit * 2', gap: '$unit' },
  outlined: { borderWidth: 1, borderColor: '$backgroundColorInverted' },
});
