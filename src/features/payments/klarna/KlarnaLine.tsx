import { KlarnaOnSiteMessaging } from './KlarnaOnSiteMessaging';
import { useKlarnaOnSiteMessaging } from './useKlarnaOnSiteMessaging';

/** Stands under the name "Klarna" once there is a message. */
export function KlarnaLine() {
  const { klarnaOnSiteMessagingData } = useKlarnaOnSiteMessaging();
  return klarnaOnSiteMessagingData ? (
    <KlarnaOnSiteMessaging {...klarnaOnSiteMessagingData} />
  ) : null;
}
