/*
 * Draws up to two groups of buttons for an order. `shouldDisplayCTAs` controls editing and
 * cancelling, and the shipped status controls tracking and returning. The component only forwards
 * presses to the callbacks, so navigation and requests belong to the caller.
 */
import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { EOrderStatus } from '../orderEnumerations';
import { DetailsSection } from './DetailsSection';

export type OrderActionsProps = {
  status: string;
  /** Whether the order can still be edited and cancelled. */
  shouldDisplayCTAs?: boolean;
  /**
   * Has an effect only while the status is SHIPPED, because the return button sits in the same
   * section as the track button.
   */
  isReturnable?: boolean;
  /**
   * Without a tracking URL, the track button stays visible but is disabled. The carrier's name is
   * not used here; `ParcelDetails` shows it.
   */
  delivery?: { carrierName: string | null; trackingUrl: string | null } | null;
  onModifyOrderPress?: () => void;
  onCancelOrderPress?: () => void;
  onTrackOrderPress?: () => void;
  onReturnItemsPress?: () => void;
};

const ids = appTestIDs.OrderDetailsScreen;

/** The buttons to edit or cancel an order before it is shipped, and to track or return it afterwards. */
export function OrderActions({ delivery, ...order }: OrderActionsProps) {
  const { t } = useTranslation();
  // The two conditions are checked separately, so the caller's flag decides whether the groups can
  // appear together. If neither holds, nothing is drawn, not even an empty section with its
  // border.
  return (
    <>
      {order.shouldDisplayCTAs ? (
        <DetailsSection>
          <Button
            title={t('orderDetailsViewController.actionEditOrderTitle')}
            onPress={order.onModifyOrderPress}
            testID={ids.editButton}
          />
          <Button
            variant="secondary"
            title={t('orderDetailsViewController.actionCancelOrderTitle')}
            onPress={order.onCancelOrderPress}
            testID={ids.cancelButton}
            style={styles.secondButton}
          />
        </DetailsSection>
      ) : null}
      {order.status === EOrderStatus.SHIPPED ? (
        <DetailsSection>
          <Button
            title={t('orderDetailsViewController.trackOrder')}
            disabled={!delivery?.trackingUrl}
            onPress={order.onTrackOrderPress}
            testID={ids.trackButton}
          />
          {order.isReturnable ? (
            <Button
              variant="secondary"
              title={t('orderDetailsViewController.returnItems')}
              onPress={order.onReturnItemsPress}
              testID={ids.returnButton}
              style={styles.secondButton}
            />
          ) : null}
        </DetailsSection>
      ) : null}
    </>
  );
}

const styles = createStyles({ secondButton: { marginTop: '$unit' } });
