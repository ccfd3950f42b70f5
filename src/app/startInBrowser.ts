/** Nothing to do on phones: the native shell starts the registered component by its name. */
export function startInBrowser(_name: string) {}
