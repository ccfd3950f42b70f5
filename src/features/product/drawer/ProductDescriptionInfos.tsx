/*
 * Turns the product info into a column of items and leaves out missing facts. The share link and
 * the product code are built first and then placed in one of two spots: both at the top if the
 * share flag is on, otherwise the code in the middle and the link at the end. Composition needs no
 * check, since an item without title and content renders nothing.
 */
import { View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCountry } from '../../../state/country';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { useGetCountries } from '../../addresses/useGetCountries';
import type { ProductInfo } from '../productInfo';
import { ProductDescriptionInfosItem as Item } from './ProductDescriptionInfosItem';
import { shareProduct } from './shareProduct';

const testIDs = appTestIDs.PDP;

type ProductDescriptionInfosProps = {
  info: ProductInfo;
  /** Missing if the product has no size guide. */
  openSizeGuide?: () => void;
};

/** The product's details in the open drawer, the most important ones first. */
export function ProductDescriptionInfos({ info, openSizeGuide }: ProductDescriptionInfosProps) {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { country } = useCountry();
  const { getCountryNameByCode } = useGetCountries();
  const { isMobileShareItemV2Enabled: isShareFirst, isMobilePDPFinalSaleNoticeEnabled } =
    useFeatureFlag();
  const { modelHeight, modelSize, name, websiteUrl } = info;
  // Without a country name its line is dropped, and composition then keeps the normal gap below
  // it.
  const madeIn = getCountryNameByCode(info.countryOfOrigin);
  // The message names both height and size, so one alone isn't enough.
  const hasModelSizes = Boolean(modelHeight && modelSize);

  const share = websiteUrl ? (
    <Item
      title={t('detailCell.shareButtonTitle')}
      onPress={() => void shareProduct({ name, websiteUrl, language, country })}
      testID={testIDs.shareItemButton}
      marginless={isShareFirst}
    />
  ) : null;
  // With share first, the title is empty. An inline item joins only non-empty parts, so code 123
  // gives "123" without a leading space.
  const code = (
    <Item
      inline
      title={isShareFirst ? '' : t('detailCell.skuTitle')}
      content={info.productCode}
      contentTestID={testIDs.pdpSKU}
    />
  );

  // The size item appears for model sizes or a size guide. With only a guide, its text is empty
  // and left out; with only model sizes, there is no onPress and the title isn't a link.
  return (
    <View style={styles.list}>
      {isShareFirst ? (
        <>
          {share}
          {code}
        </>
      ) : null}
      <Item
        title={t('detailCell.itemInfoTitle')}
        content={info.description}
        contentTestID={testIDs.itemInfoText}
      />
      <Item content={info.composition} marginless={isShareFirst && Boolean(madeIn)} />
      {madeIn ? <Item content={t('detailCell.madeIn', { country: madeIn })} /> : null}
      {isShareFirst ? null : code}
      {hasModelSizes || openSizeGuide ? (
        <Item
          title={t('sizeGuide.title')}
          onPress={openSizeGuide}
          content={
            hasModelSizes
              ? t('sizeGuide.modelSizeMessage', { height: modelHeight, size: modelSize })
              : ''
          }
          testID={testIDs.sizeGuideButton}
          contentTestID={testIDs.sizeInfoText}
        />
      ) : null}
      {info.shippingDutiesMessage ? (
        <Item
          title={t('detailCell.deliveryPolicyTitle')}
          content={info.shippingDutiesMessage}
          contentTestID={testIDs.deliveryPolicyText}
        />
      ) : null}
      {isMobilePDPFinalSaleNoticeEnabled && info.isFinalSale ? (
        <Item content={t('detailCell.finalSale')} isSale />
      ) : null}
      {isShareFirst ? null : share}
    </View>
  );
}

/**
 * The negative margin cancels the gap of four units that the last item leaves below itself.
 */
const styles = createStyles({ list: { marginTop: '$unit * 7', marginBottom: '$unit * -4' } });
