import { Position, Variant } from '../../base/toast';
import { EErrorPath, EErrorTypes, mapErrorTypeToVariant } from '../../data/errors/errorTypes';
import { isLostConnection } from '../../data/errors/lostConnection';
import { mapErrorTypeToMessage } from '../../data/errors/mapErrorTypeToMessage';
import { serverErrorsOf } from '../../data/errors/serverErrors';
import { Language } from '../../i18n/languages';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { isCartForgotten, UnavailablePiece } from './cartFailures';

export type ToastPlace = { channel: NotificationsKey; position: Position };

export const overBag: ToastPlace = { channel: NotificationsKey.CART, position: Position.TOP };

type FailedChange = {
  /** Where the pieces can be seen; else over all screens. */
  place?: ToastPlace;
  /** For a place where it isn't clear which pieces are meant. */
  names?: readonly string[];
  /** What was pressed, as its button says it: a lost connection doesn't tell what hasn't happened. */
  action?: string;
  /** The pieces were to come into the bag. */
  isAddition?: boolean;
  testID?: string;
};

const MOST_NAMES = 3;

const join = (names: readonly string[]) =>
  names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? ' …' : '');

/** What customers read about a failed change of their bag or wishlist, and what analytics records. */
export const usePieceFailure = (path: EErrorPath) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();

  const describe = (failure: unknown, isAddition = false) => {
    const [refusal] = serverErrorsOf(failure);
    const errorType = isCartForgotten(failure) ? EErrorTypes.NOT_FOUND : refusal?.errorType;
    // The table's text about a forgotten bag is for who adds to it.
    const hasText = isAddition || path !== EErrorPath.CART || errorType !== EErrorTypes.NOT_FOUND;
    const reason = {
      t,
      errorType: hasText ? errorType : undefined,
      path: isAddition ? EErrorPath.CART : path,
    };
    const text =
      failure instanceof UnavailablePiece
        ? t('error.unavailableItem')
        : mapErrorTypeToMessage(reason);
    const message = isLostConnection(failure) ? t('error.noInternetConnection') : text;
    return {
      errorType,
      message,
      /** Away from the piece, a lost connection doesn't say what hasn't happened. */
      remoteMessage:
        isAddition && text === t('error.internalError') ? t('error.cartNotFound') : message,
      englishMessage: mapErrorTypeToMessage({ ...reason, language: Language.en }),
    };
  };

  const show = (failure: unknown, { place, names, action, isAddition, testID }: FailedChange) => {
    const { errorType, message, remoteMessage } = describe(failure, isAddition);
    const subject = names && [action, join(names)].filter(Boolean).join(', ');
    addNotification(place?.channel ?? NotificationsKey.GLOBAL, {
      variant: mapErrorTypeToVariant[errorType ?? ''] ?? Variant.ERROR,
      position: place?.position ?? Position.TOP,
      message: subject ? t('toast.ofSubject', { subject, message: remoteMessage }) : message,
      testID,
      ctaTitle: t('toast.dismiss'),
    });
  };
  return { describe, show };
};
