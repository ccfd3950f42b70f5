import { Alert } from 'react-native';

import type { SystemAlert } from './contract';

export const showAlert: SystemAlert = (title, message, buttons) =>
  Alert.alert(
    title,
    message,
    buttons.map(({ text, isDestructive, onPress }) => ({
      text,
      onPress,
      style: isDestructive ? 'destructive' : 'default',
    })),
    { cancelable: true },
  );
