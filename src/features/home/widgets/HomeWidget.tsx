import { View } from 'react-native';

import type { HomeWidget as Widget } from '../../../base/quenta/homePageResponse';
import { useGetWishListQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { useSalesInfo } from '../../../state/salesInfo';
import { createStyles } from '../../../ui/createStyles';
import { HomeSection, type HomeSectionHeader } from './HomeSection';
import { HomeWidgetBanner } from './HomeWidgetBanner';
import { HomeWidgetBrand } from './HomeWidgetBrand';
import { HomeWidgetHero } from './HomeWidgetHero';
import { HomeWidgetProductList, type HomeWidgetProductListProps } from './HomeWidgetProductList';
import { hasDestination, openWidget, reportWidgetPress } from './openWidget';

const LARGEST_COUNT = 999;

type HomeWidgetProps = {
  widget: Widget;
  index: number;
  /** The widget is on the screen or close to it. */
  isNear: boolean;
};

/** Renders a widget by its type. Unknown types and most empty widgets render nothing. */
export const HomeWidget = ({ widget, index, isNear }: HomeWidgetProps) => {
  const { isUserEligibleForPrivateSales } = useSalesInfo();
  const open = () => openWidget(widget, index, isUserEligibleForPrivateSales);
  const header = {
    headerText: widget.title ?? undefined,
    number:
      widget.fullCollectionCount === null
        ? undefined
        : Math.min(widget.fullCollectionCount, LARGEST_COUNT),
    onPress: hasDestination(widget) ? open : undefined,
  };
  const row = { widgetId: widget.widgetId, widgetIndex: index, isNear };

  switch (widget.__typename) {
    case 'HomeWidgetHero': {
      const entry = widget.collection?.[0];
      return entry ? (
        <HomeWidgetHero title={entry.text} subtitle={entry.secondLineText} onPress={open} />
      ) : null;
    }
    case 'HomeWidgetBanner': {
      const entry = widget.collection?.[0];
      return entry ? (
        <HomeWidgetBanner
          id={widget.widgetId}
          imageUrl={entry.imageUrl || undefined}
          titleText={entry.titleText ?? ''}
          linkText={entry.linkTitle ?? undefined}
          linkUrl={entry.linkUrl ?? undefined}
          buttonText={entry.buttonText ?? ''}
        />
      ) : null;
    }
    case 'HomeWidgetProduct':
      return (
        <HomeWidgetProduct
          {...row}
          header={header}
          products={widget.collection ?? []}
          variant={widget.layout}
        />
      );
    case 'HomeWidgetRecent':
      return (
        <HomeWidgetProduct
          {...row}
          header={header}
          products={widget.collection ?? []}
          variant="HomeWidgetProductM"
        />
      );
    case 'HomeWidgetWishList':
      return (
        <HomeWishlistWidgetContainer
          widget={{
            ...row,
            header: { ...header, onPress: open },
            products: widget.collection ?? [],
            variant: widget.layout,
          }}
        />
      );
    case 'HomeWidgetBrand':
      return (
        <HomeWidgetBrand
          header={{ ...header, number: widget.collection?.length ?? 0 }}
          gender={widget.gender}
          brands={widget.collection ?? []}
          salesOnly={widget.salesOnly ?? false}
          saleType={widget.saleType || undefined}
          onPress={() => reportWidgetPress(widget, index)}
        />
      );
    default:
      return null;
  }
};

/** Shows the wishlist from Apollo's cache. Until it is there, shows the copy that came with the home page. */
const HomeWishlistWidgetContainer = ({ widget }: { widget: HomeWidgetProductProps }) => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId, isCustomerIdHydrated } = useCustomer();
  const { data, loading, error } = useGetWishListQuery({
    variables: { languageCode, country, customerId: customerId ?? 0 },
    fetchPolicy: 'cache-only',
    skip: !customerId,
  });
  // After a logout, a page may arrive that still has the wishlist.
  if (isCustomerIdHydrated && !customerId) return null;
  if (loading || error || !data) return <HomeWidgetProduct {...widget} />;

  const wishes = (data.getWishList?.items ?? []).filter((wish) => wish !== null);
  return (
    <HomeWidgetProduct
      {...widget}
      products={wishes}
      header={{ ...widget.header, number: wishes.length }}
    />
  );
};

type HomeWidgetProductProps = HomeWidgetProductListProps & {
  header: HomeSectionHeader;
  testID?: string;
};

const HomeWidgetProduct = ({ header, testID, ...list }: HomeWidgetProductProps) =>
  list.products.length > 0 ? (
    <HomeSection header={header} testID={testID}>
      <View style={styles.spacer} />
      <HomeWidgetProductList {...list} />
    </HomeSection>
  ) : null;

const styles = createStyles({
  spacer: { height: '$unit * 2' },
});
