import { Position, Variant } from '../../base/toast';
import { EErrorPath, EErrorTypes, mapErrorTypeToVariant } from '../../data/errors/errorTypes';
import { isNetworkError } from '../../data/errors/networkError';
import { mapErrorTypeToMessage } from '../../data/errors/mapErrorTypeToMessage';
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
  /** Where the pieces can be seen. Without one, it is told over all screens, with their names. */
  place: ToastPlacement | false | undefined;
  names: readonly string[];
  /** What was pressed, as its button says it: elsewhere a lost connection doesn't tell what hasn't happened. */
  action?: string;
  /** Of the piece in sight, when another size of it may have been chosen since. */
  size?: string;
  /** The pieces were to come into the bag. */
  isAddition?: boolean;
  testID?: string;
};

const MOST_NAMES = 3;

const join = (names: readonly string[]) =>
  names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? ' …' : '');

/** What customers read about a failed change of their bag or wishlist, and what analytics records. */
export const useItemErrorToast = (path: EErrorPath) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();

  const describe = (failure: unknown, isAddition = false) => {
    const [refusal] = serverErrorsOf(failure);
    const errorType = isCartNotFound(failure) ? EErrorTypes.NOT_FOUND : refusal?.errorType;
    // The table's text about a forgotten bag is for who adds to it.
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
      /** Away from the piece, a lost connection doesn't say what hasn't happened. */
      remoteMessage:
        isAddition && text === t('error.internalError') ? t('error.cartNotFound') : message,
      englishMessage: mapErrorTypeToMessage({ ...reason, language: Language.en }),
    };
  };

  const show = (failure: unknown, change: FailedChange) => {
    const { place, names, action, size, isAddition, testID } = change;
    const { errorType, message, remoteMessage } = describe(failure, isAddition);
    const { channel, position } = place || overAllScreens;
    // A narrow button may break its text.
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
