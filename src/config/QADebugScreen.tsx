import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { Button } from '../ui/Button';
import { createStyles } from '../ui/createStyles';
import { ModalWithTitle } from '../ui/headers/ModalWithTitle';
import { Typography } from '../ui/Typography';
import { useQADebugScreen } from './useQADebugScreen';

type Screen = ReturnType<typeof useQADebugScreen>;

const yesOrNo = (holds: boolean) => (holds ? 'YES' : 'NO');

/** For testers only, so its texts are in English and aren't translated. */
export function QADebugScreen() {
  const navigation = useNavigation();
  const screen = useQADebugScreen();
  return (
    <ModalWithTitle
      title="QA Debug"
      headerProps={{ leftButton: { label: 'CANCEL', onPress: () => navigation.goBack() } }}
    >
      <View style={styles.content}>
        <Typography>{`Customer ID: ${screen.customerId}`}</Typography>
        <Typography>{`Installed from: ${screen.installer}`}</Typography>
        <Crashes {...screen} />
        <View style={styles.divider} />
        <Review {...screen} />
        <Engagement {...screen} />
        {screen.isIos && <FirebaseDebug {...screen} />}
        <View style={styles.divider} />
        {screen.storageActions.map(({ title, onPress }) => (
          <Button key={title} title={title} onPress={onPress} />
        ))}
      </View>
    </ModalWithTitle>
  );
}

function Crashes({ crashes, forceCrash, appVersion }: Screen) {
  const { didCrashOnPreviousExecution, didCrashOnCurrentVersion, crashedAppVersions } = crashes;
  const crashedVersions = crashedAppVersions.length
    ? JSON.stringify(crashedAppVersions)
    : 'No crashes recorded';
  return (
    <>
      <Typography>
        {`Did the app crash on previous execution? ${yesOrNo(didCrashOnPreviousExecution)}`}
      </Typography>
      <Typography>
        {`Did the app crash within the current version? ${yesOrNo(didCrashOnCurrentVersion)}`}
      </Typography>
      <Button title="Force a crash" onPress={forceCrash} />
      <Typography>{`Crashed versions record: ${crashedVersions}`}</Typography>
      <Typography>{`Current APP version is ${appVersion}`}</Typography>
      <Button
        title="Reset crash record*"
        disabled={didCrashOnPreviousExecution}
        onPress={() => crashes.setCrashedAppVersions([])}
      />
      {didCrashOnPreviousExecution && (
        <Typography size="sm" style={styles.note}>
          {
            "*You can only reset the crash record if the previous execution didn't crash. Please restart the app and you'll be able to use this button."
          }
        </Typography>
      )}
    </>
  );
}

function Review({ review, reviewStatus, resetReviewState }: Screen) {
  const { previousAppReviewPrompts, counterAddToWishlistPerVersion } = review.appReviewState;
  return (
    <>
      <Button
        title="Prompt Review"
        disabled={!review.isUserEligibleForReview()}
        onPress={() => review.promptReview()}
      />
      <Typography>{reviewStatus}</Typography>
      <Typography>{`Prompts ${JSON.stringify(previousAppReviewPrompts)}`}</Typography>
      <Button title="Reset review state" onPress={resetReviewState} />
      <Typography>
        {`Counter add to wishlist ${JSON.stringify(counterAddToWishlistPerVersion)}`}
      </Typography>
      <Button title="+ wishlist counter" onPress={() => review.incrementCounterAddToWishlist()} />
    </>
  );
}

function Engagement(screen: Screen) {
  return (
    <>
      <Typography>{`Engagement time in seconds: ${screen.engagementTime} `}</Typography>
      <Typography>{`Number of sessions: ${screen.numberOfSessions} `}</Typography>
      <Button title="🔄 Engagement Time" onPress={screen.refreshEngagementTime} />
      <Button title="reset engagement state" onPress={screen.resetEngagement} />
    </>
  );
}

function FirebaseDebug({ isFirebaseDebugEnabled, toggleFirebaseDebug }: Screen) {
  return (
    <>
      <Button title="Toggle Firebase Debug (Restart Required)" onPress={toggleFirebaseDebug} />
      <Typography>{`Firebase Debug Enabled: ${isFirebaseDebugEnabled}`}</Typography>
    </>
  );
}

const styles = createStyles({
  content: {
    alignItems: 'center',
    gap: '$unit * 2',
    padding: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  note: { textAlign: 'center' },
  divider: { alignSelf: 'stretch', height: '$unit', backgroundColor: '$dividerColor' },
});
