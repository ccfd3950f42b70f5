import { StackActions, useNavigation } from '@react-navigation/native';
import { useVideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { ERoute } from '../../navigation/routes';
import { timings } from '../../ui/timings';

const film = require('../../assets/splash_video.mp4');

export const useSplashVideoScreen = () => {
  const navigation = useNavigation();
  const [, setSplashVideoViewed] = useStoredState(ELocalStorageKey.SPLASH_VIDEO_VIEWED, false);
  const hasEnded = useRef(false);
  const opacity = useSharedValue(1);
  const player = useVideoPlayer(film, (created) => {
    // Browsers autoplay only muted videos.
    created.muted = true;
    // Otherwise iOS stops the customer's music, even for a muted video.
    created.audioMixingMode = 'mixWithOthers';
  });

  /** Replaces the video's screen, even if another screen is on top of it. */
  const openDepartments = () => {
    navigation.dispatch((state) => ({
      ...StackActions.replace(ERoute.GENDER_PREFERENCE),
      source: state.routes.find(({ name }) => name === ERoute.SPLASH_VIDEO)?.key,
      target: state.key,
    }));
  };

  const handleEnd = useEffectEvent(() => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    setSplashVideoViewed(true);
    opacity.set(
      withTiming(0, { duration: timings.time500 }, () => {
        scheduleOnRN(openDepartments);
      }),
    );
  });

  useEffect(() => {
    const end = player.addListener('playToEnd', () => handleEnd());
    const status = player.addListener('statusChange', ({ status, error }) => {
      if (error) handleEnd();
      if (status === 'readyToPlay') player.play();
    });
    if (player.status === 'readyToPlay') player.play();
    return () => {
      end.remove();
      status.remove();
    };
  }, [player]);

  useEffect(() => {
    let reached = -1;
    // Opens the next screen if the video is stuck. A video that is paused in the background doesn't count as
    // stuck.
    const watch = setInterval(() => {
      if (AppState.currentState !== 'active') return;
      if (player.currentTime === reached) handleEnd();
      reached = player.currentTime;
    }, timings.time3000);
    const comingBack = AppState.addEventListener('change', (appState) => {
      if (appState !== 'active') return;
      reached = -1;
      player.play();
    });
    return () => {
      clearInterval(watch);
      comingBack.remove();
    };
  }, [player]);

  const fadeStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return { player, fadeStyle };
};
