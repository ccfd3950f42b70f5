import { Position, Variant } from '../../base/toast';
import { EErrorPath, EErrorTypes, mapErrorTypeToVariant } from '../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../data/errors/mapErrorTypeToMessage';
import { isNetworkError } from '../../data/errors/networkError';
import { serverErrorsOf } from '../../data/errors/serverErrors';
import { Language } from '../../i18n/languages';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { isCartNotFound, UnavailableItemError } from './cartFailures';

export type ToastPlacement = { channel: NotificationsKey; position: Position };

const overAllScreens: ToastPlacement = { channel: NotificationsKey.GLOBAL, position: Position.TOP };
export const bagToastPlacement: ToastPlacement = {
  channel: NotificationsKey.CART,
  position: Position.TOP,
};

type FailedChange = {
  /**
   * Where the screen with these pieces shows its toasts. If missing, the toast appears over all screens and
   * names the pieces.
   */
  place: ToastPlacement | false | undefined;
  names: readonly string[];
  /** The text of the pressed button. A toast over all screens begins with it, to say what has failed. */
  action?: string;
  /** The size that couldn't be added. Set only if the customer may have chosen another one since. */
  size?: string;
  /** Set if the pieces should have been added to the bag. */
  isAddition?: boolean;
  testID?: string;
};

const MOST_NAMES = 3;

const join = (names: readonly string[]) =>
  names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? ' …' : '');

/** Shows why a change of the bag or the wishlist has failed, and describes the error for analytics. */
export const useItemErrorToast = (path: EErrorPath) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();

  const describe = (failure: unknown, isAddition = false) => {
    const [refusal] = serverErrorsOf(failure);
    const errorType = isCartNotFound(failure) ? EErrorTypes.NOT_FOUND : refusal?.errorType;
    // In the bag, the text for `NOT_FOUND` is "Unable to add item to Bag", which fits only additions.
    const hasText = isAddition || path !== EErrorPath.CART || errorType !== EErrorTypes.NOT_FOUND;
    const reason = {
      t,
      errorType: hasText ? errorType : undefined,
      path: isAddition ? EErrorPath.CART : path,
    };
    const text =
      failure instanceof UnavailableItemError
        ? t('error.unavailableItem')
        : mapErrorTypeToMessage(reason);
    const message = isNetworkError(failure) ? t('error.noInternetConnection') : text;
    return {
      errorType,
      message,
      /**
       * For a toast that names a piece or a size. An addition gets "Unable to add item to Bag" instead of a
       * general message.
       */
      remoteMessage:
        isAddition && text === t('error.internalError') ? t('error.cartNotFound') : message,
      englishMessage: mapErrorTypeToMessage({ ...reason, language: Language.en }),
    };
  };

  const show = (failure: unknown, change: FailedChange) => {
    const { place, names, action, size, isAddition, testID } = change;
    const { errorType, message, remoteMessage } = describe(failure, isAddition);
    const { channel, position } = place || overAllScreens;
    // A button's text may contain a line break.
    const pressed = action?.replace('\n', ' ');
    const subject = place ? size : [pressed, join(names)].filter(Boolean).join(', ');
    addNotification(channel, {
      variant: mapErrorTypeToVariant[errorType ?? ''] ?? Variant.ERROR,
      position,
      message: subject ? t('toast.ofSubject', { subject, message: remoteMessage }) : message,
      testID,
      ctaTitle: t('toast.dismiss'),
    });
  };
  return { describe, show };
};
