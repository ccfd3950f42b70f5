import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { EActionItemVariant } from '../../../ui/sheets/ActionItem';
import { ActionList } from '../../../ui/sheets/ActionList';
import { ActionSheetOverlay } from '../../../ui/sheets/ActionSheetOverlay';
import { styleVariables } from '../../../ui/styleVariables';
import type { SizeInStock } from './sizeStock';

/** Room for eight sizes and half of a ninth, which shows that there are more. */
const HEIGHT = styleVariables.$unit * 57;
/** The sheet shows how many pieces of a size are left if there are at most this many. */
const FEW = 2;

type ProductSizeOverlayProps = {
  isOpen: boolean;
  close: () => void;
  /** Undefined until the sizes have been fetched. */
  sizes: readonly SizeInStock[] | undefined;
  failure: unknown;
  onRetry: () => void;
  onSizePress: (size: SizeDetail) => void;
  /** Missing if the product has no size guide. */
  openSizeGuide?: () => void;
};

/** The sheet to choose a size. A tap on a size adds it to the bag or the wishlist. */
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
