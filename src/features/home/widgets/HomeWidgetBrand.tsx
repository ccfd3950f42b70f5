import { EFilterType } from '../../../base/enums';
import type { SaleType } from '../../../data/commerce/generated';
import { mapGenderStringtoGender } from '../../../data/products/genders';
import { openListing } from '../../../navigation/openListing';
import { useSalesInfo } from '../../../state/salesInfo';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { BrandName } from './BrandName';
import { HomeSection, type HomeSectionHeader } from './HomeSection';
import { getSaleFilters } from './parseShopArgs';

type HomeWidgetBrandProps = {
  brands: readonly { id: number; name: string }[];
  gender: string | null;
  salesOnly?: boolean;
  saleType?: SaleType;
  onPress?: () => void;
  header: HomeSectionHeader;
};

/** A list of designers. Each name opens the designer's listing. */
export const HomeWidgetBrand = ({
  brands,
  gender,
  salesOnly = false,
  saleType,
  onPress,
  header,
}: HomeWidgetBrandProps) => {
  const { isUserEligibleForPrivateSales } = useSalesInfo();

  const openBrand = (id: number, name: string) => {
    onPress?.();
    openListing({
      nested: true,
      gender: mapGenderStringtoGender(gender),
      filters: {
        brands: [{ id, title: name, type: EFilterType.BRANDS }],
        ...getSaleFilters(salesOnly, isUserEligibleForPrivateSales),
        saleType,
      },
    });
  };

  return (
    <HomeSection header={{ ...header, testID: appTestIDs.Home.brandWidgetTitle }}>
      <Container>
        {brands.map(({ id, name }, index) => (
          <HomeWidgetBrandItem
            key={`${id}-${name}`}
            id={id}
            name={name}
            onPress={openBrand}
            testID={`${appTestIDs.Home.brandWidgetItem}-${index}`}
          />
        ))}
      </Container>
    </HomeSection>
  );
};

type HomeWidgetBrandItemProps = {
  id: number;
  name: string;
  onPress: (id: number, name: string) => void;
  testID: string;
};

function HomeWidgetBrandItem({ id, name, onPress, testID }: HomeWidgetBrandItemProps) {
  return (
    <Touchable accessibilityLabel={name} onPress={() => onPress(id, name)} testID={testID}>
      <BrandName name={name} />
    </Touchable>
  );
}
