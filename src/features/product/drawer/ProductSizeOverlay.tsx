import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { EActionItemVariant } from '../../../ui/sheets/ActionItem';
import { ActionList } from '../../../ui/sheets/ActionList';
import { ActionSheetOverlay } from '../../../ui/sheets/ActionSheetOverlay';
import { styleVariables } from '../../../ui/styleVariables';
import type { SizeInStock } from './sizeStock';

/** Eight sizes, and half of the next one where there are more. */
const HEIGHT = styleVariables.$unit * 57;
/** Up to here the customer sees how many pieces are left. */
const FEW = 2;

type ProductSizeOverlayProps = {
  isOpen: boolean;
  close: () => void;
  /** Missing until they are known. */
  sizes: readonly SizeInStock[] | undefined;
  failure: unknown;
  onRetry: () => void;
  onSizePress: (size: SizeDetail) => void;
  /** Only for a product that has one. */
  openSizeGuide?: () => void;
};

/** Where the customer picks a size: one tap puts it into the bag or the wishlist. */
export function ProductSizeOverlay({
  isOpen,
  close,
  sizes,
  failure,
  onRetry,
  onSizePress,
  openSizeGuide,
}: ProductSizeOverlayProps) {
  const { t } = useTranslation();

  const labelOf = ({ size, stock }: SizeInStock) =>
    stock > 0 && stock <= FEW
      ? `${size.conversion} \u2014 ${t('productSizeSelector.labelItemsLeft', { count: stock })}`
      : size.conversion;

  return (
    <ActionSheetOverlay
      label={t('productDescription.sizeSelectorTitle')}
      isOpen={isOpen}
      onClosed={close}
      height={HEIGHT}
      isLoading={!sizes && !failure}
      inPortal={false}
    >
      {sizes ? (
        <ActionList
          variant={EActionItemVariant.DENSE}
          selectable={false}
          header={t('productDescription.sizeSelectorTitle')}
          subHeader={openSizeGuide && { text: t('sizeGuide.title'), onPress: openSizeGuide }}
          items={sizes.map((one) => ({
            label: labelOf(one),
            disabled: one.stock === 0,
            onPress: () => {
              onSizePress(one.size);
              close();
            },
          }))}
        />
      ) : (
        <LoadFailure error={failure} onRetry={onRetry} />
      )}
    </ActionSheetOverlay>
  );
}
