import { fakeRequest } from '../fake.web';
import { switches } from '../switches.web';
import { createNetwork } from './createNetwork';

const currentState = () => ({
  isConnected: !switches.current.offline && globalThis.navigator?.onLine !== false,
});

export const network = createNetwork(fakeRequest('network.state', currentState), (listener) => {
  const report = () => listener(currentState());
  switches.onChange((changed) => {
    if ('offline' in changed) report();
  });
  globalThis.addEventListener?.('online', report);
  globalThis.addEventListener?.('offline', report);
});
