// Keeps React Native's own `fetch`. If a connection breaks in the middle of an answer, Expo's `fetch` goes on
// waiting on iOS, and takes the answer for complete on Android.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
