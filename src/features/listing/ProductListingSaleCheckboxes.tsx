import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { useSalesInfo } from '../../state/salesInfo';
import { createStyles } from '../../ui/createStyles';
import { Checkbox } from '../../ui/forms/Checkbox';
import { appTestIDs } from '../../ui/testIDs';
import {
  getOfferedSaleCheckboxes,
  toggleSaleCheckbox,
  type SaleCheckbox,
  type SaleCheckboxes,
} from './saleCheckboxes';

type ProductListingSaleCheckboxesProps = {
  sales: SaleCheckboxes;
  onChange: (sales: SaleCheckboxes) => void;
  style?: StyleProp<ViewStyle>;
};

/** The checkboxes for the sales that are open to this customer now. */
export function ProductListingSaleCheckboxes({
  sales,
  onChange,
  style,
}: ProductListingSaleCheckboxesProps) {
  const { t } = useTranslation();
  const period = useSalesInfo();
  const offered = getOfferedSaleCheckboxes(period);
  if (offered.length === 0) {
    return null;
  }
  const press = (box: SaleCheckbox) => () => onChange(toggleSaleCheckbox(box, sales, period));
  const isEligible = offered.includes('privateSale');
  return (
    <View style={[styles.row, style]}>
      {offered.includes('sale') ? (
        <Checkbox
          label={t(isEligible ? 'productListing.allSale' : 'productListing.saleOnly')}
          checked={sales.sale}
          onChange={press('sale')}
          testID={isEligible ? undefined : appTestIDs.PLP.salesOnlyCheckbox}
          style={[styles.box, isEligible && styles.boxBeforeAnother]}
        />
      ) : null}
      {isEligible ? (
        <Checkbox
          label={t('productListing.privateSale')}
          checked={sales.privateSale}
          onChange={press('privateSale')}
          style={styles.box}
        />
      ) : null}
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row' },
  box: { height: '$unit * 8', justifyContent: 'center' },
  boxBeforeAnother: { marginRight: '$unit' },
});
