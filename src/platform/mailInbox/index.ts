import { Linking, NativeModules, Platform } from 'react-native';

import type { MailInbox } from './contract';

// Android has no URL for the inbox, only an intent with a category, which `Linking` can't send.
const android: MailInbox | undefined = NativeModules.MailInbox;

export const mailInbox: MailInbox = {
  async open() {
    if (Platform.OS === 'ios') await Linking.openURL('message://');
    else if (android) await android.open();
    else throw new Error('This shell opens no inbox');
  },
};
