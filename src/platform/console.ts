/** Browsers have console commands for testers. On a phone, testers change the phone's own settings. */
export {};
