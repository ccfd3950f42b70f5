import { yieldToPaint } from '../../base/yieldToPaint';
import { getClients } from '../../data/clients/getClients';
import { appAnalytics } from './appAnalytics';
import { getParams, type EventArguments, type EventName } from './events';
import { getIsSaleInfo } from './saleFlags';

/** Reports an event with its arguments. Never fails, so the promise needn't be awaited. */
export async function logAppEvent<Name extends EventName>(
  event: Name,
  ...details: EventArguments[Name]
): Promise<void> {
  try {
    const client = getClients().appSyncClient;
    const parameters = getParams[event](...details);
    await yieldToPaint();
    if (!parameters) {
      await appAnalytics.logEvent(event);
      return;
    }
    if (!client) return;
    const saleFlags =
      parameters.is_sale === undefined || parameters.is_sale === null
        ? await getIsSaleInfo(client)
        : {};
    await appAnalytics.logEvent(event, { ...saleFlags, ...parameters });
  } catch {
    // An event whose parameters can't be built is dropped.
  }
}
