import { View } from 'react-native';

import type { ReturnMethodFragment } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useScrollToFirstError } from '../../../ui/forms/useScrollToFirstError';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { Typography } from '../../../ui/Typography';
import type { ReturnItem } from '../returnItem';
import { useReturnContext } from '../returnRequest';
import { ReturnContent } from './ReturnContent';
import { ReturnShippingSectionItem } from './ReturnShippingSectionItem';

function ReturnMethods({ returnMethods }: { returnMethods: readonly ReturnMethodFragment[] }) {
  const { t } = useTranslation();
  return (
    <View style={[styles.section, styles.divided]}>
      <Typography uppercase accessibilityRole="header">
        {t('returnMethods.title')}
      </Typography>
      {returnMethods.map(({ title, description }) => (
        <View key={title}>
          <Typography bold>{title}</Typography>
          <Typography>{description}</Typography>
        </View>
      ))}
    </View>
  );
}

/** Explains in which condition items can be returned. */
function ReturnPolicyFooter() {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Typography uppercase accessibilityRole="header">
        {t('returnPolicy.headerTitle')}
      </Typography>
      <Typography>{t('returnPolicy.termsAndConditionMessage')}</Typography>
    </View>
  );
}

type ReturnFormProps = {
  items: readonly ReturnItem[];
  returnMethods: readonly ReturnMethodFragment[];
};

/** The form of a return. If customer care has to check an item first, the form shows only the reasons. */
export function ReturnForm({ items, returnMethods }: ReturnFormProps) {
  const { restrictedReasonSelected, values } = useReturnContext();
  const { headerAndStatusBarHeight } = useDimensions();
  const firstErrorRef = useScrollToFirstError(headerAndStatusBarHeight);
  const unexplained = values.items?.find(({ reasonId }) => !reasonId);
  return (
    <>
      <ReturnContent items={items} unexplained={unexplained} firstErrorRef={firstErrorRef} />
      {restrictedReasonSelected ? null : (
        <>
          <View ref={unexplained || values.addressId ? undefined : firstErrorRef}>
            <ReturnShippingSectionItem />
          </View>
          {returnMethods.length > 0 ? <ReturnMethods returnMethods={returnMethods} /> : null}
          <ReturnPolicyFooter />
        </>
      )}
    </>
  );
}

const styles = createStyles({
  section: {
    paddingVertical: '$unit * 3',
    paddingHorizontal: '$containerPadding',
    gap: '$unit * 2',
  },
  divided: { borderBottomWidth: 1, borderColor: '$dividerColor' },
});
