import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { localizedName } from '../../data/catalogue/localizedName';
import { openListing } from '../../navigation/openListing';
import { useSalesInfo } from '../../state/salesInfo';
import { type BrazeProperties, useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../telemetry/engagement/brazeNames';
import type { ProductEffect } from './productPage';

type View = Extract<ProductEffect, { type: 'reportView' }>;

/** The properties of the event that reports a viewed product to the engagement platform. */
const getViewProperties = (
  { product, gender, language }: View,
  { isSale, isPrivateSale }: { isSale: boolean; isPrivateSale: boolean },
): BrazeProperties => {
  const textOf = (texts: Record<string, string> | null | undefined) =>
    localizedName(language, texts);
  const { brand, category } = product;
  const price = product.price?.[0];
  return {
    [Key.IsSale]: isSale,
    [Key.IsPrivateSale]: isPrivateSale,
    [Key.Gender]: gender,
    [Key.ItemId]: product.id,
    [Key.ItemName]: textOf(product.name),
    [Key.ItemCategoryId]: String(category?.id ?? ''),
    [Key.ItemCategoryName]: textOf(category?.name),
    [Key.ItemBrandId]: String(brand?.id ?? ''),
    [Key.ItemBrandName]: textOf(brand?.name),
    [Key.Currency]: price?.currency ?? '',
    [Key.Price]: price?.lowestPrice?.amount ?? 0,
  };
};

/**
 * Carries out each new effect of the product page. An effect with the same `key` as the last one isn't
 * repeated.
 */
export const useProductEffect = (effect: ProductEffect | undefined): void => {
  const isFocused = useIsFocused();
  const { isCurrenlyInSalesPeriod, isCurrenlyInPrivateSalesPeriod } = useSalesInfo();
  const { sendBrazeEvent } = useBraze();

  const doneKey = useRef<string>(undefined);
  const carryOut = useEffectEvent(() => {
    // If the customer has come back to the page, the effect may already be done.
    if (!effect || effect.key === doneKey.current) return;
    doneKey.current = effect.key;
    if (effect.type === 'replaceWithListing') {
      openListing(effect.listing);
      return;
    }
    sendBrazeEvent({
      name: BrazeEventName.pdpViewed,
      properties: getViewProperties(effect, {
        isSale: Boolean(isCurrenlyInSalesPeriod),
        isPrivateSale: Boolean(isCurrenlyInPrivateSalesPeriod),
      }),
    });
  });
  const key = effect?.key;
  useEffect(() => {
    // Wait until this page is in front: `openListing` replaces whichever product page is open.
    if (isFocused) carryOut();
  }, [key, isFocused]);
};
