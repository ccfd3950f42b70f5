import { useNavigation, type NavigationState } from '@react-navigation/native';
import { Keyboard } from 'react-native';

import type { ProductSummary } from '../../data/products/productSummary';
import { ERoute } from '../../navigation/routes';
import { EDataSource, type Gender } from '../../state/enums';
import type { ProductListingParams } from '../../state/listingParams';

type Search = {
  selectedGender: Gender;
  isSaleFilterChecked: boolean;
  isPrivateSaleFilterChecked: boolean;
};

/** Shows the listing in the Shop tab, where it takes the place of the one that is open. Closes the search. */
export const useOpenListing = () => {
  const navigation = useNavigation();
  return (params: ProductListingParams) => {
    Keyboard.dismiss();
    navigation.navigate(
      ERoute.TABS,
      {
        screen: ERoute.TAB_SHOP,
        params: { screen: ERoute.PRODUCT_LISTING, params, pop: true },
      },
      { pop: true },
    );
  };
};

export const useNavigateToProductListing = ({
  selectedGender,
  isSaleFilterChecked,
  isPrivateSaleFilterChecked,
}: Search) => {
  const openListing = useOpenListing();
  return ({ gender, filters, query, orderBy }: ProductListingParams) =>
    openListing({
      gender: gender ?? selectedGender,
      filters: {
        ...filters,
        salesOnly: isSaleFilterChecked,
        privateSalesOnly: isPrivateSaleFilterChecked,
      },
      isSearching: true,
      query,
      orderBy,
    });
};

const tabs = [ERoute.TAB_HOME, ERoute.TAB_SHOP, ERoute.TAB_PROFILE] as const;

/** The tab from which the search was opened: the product stands on top of what was open there. */
const openTab = (root: NavigationState | undefined) => {
  const tabState = root?.routes.find(({ name }) => name === ERoute.TABS)?.state;
  const name = tabState?.routes[tabState.index ?? 0]?.name;
  return tabs.find((tab) => tab === name) ?? ERoute.TAB_HOME;
};

export const useNavigateToProductDetail = () => {
  const navigation = useNavigation();
  return (products: readonly ProductSummary[] | undefined, id: string) => {
    Keyboard.dismiss();
    navigation.navigate(
      ERoute.TABS,
      {
        screen: openTab(navigation.getState()),
        params: {
          screen: ERoute.PRODUCT_DETAIL,
          params: {
            product: products?.find((product) => product.id === Number(id)),
            id,
            dataSource: EDataSource.HALCYRA,
          },
        },
      },
      { pop: true },
    );
  };
};
