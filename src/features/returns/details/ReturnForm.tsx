import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import { View } from 'react-native';

import type { ReturnMethodFragment } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { Typography } from '../../../ui/Typography';
import type { ReturnFormValues } from '../returnFormValues';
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

/** In which condition pieces must come back. */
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

/** Brings into sight what is missing, at every press that can't send the request for it. */
const useShowGap = () => {
  const { submitCount } = useFormState<ReturnFormValues>();
  const { scrollToRef } = useAutoScroll();
  const { headerAndStatusBarHeight } = useDimensions();
  const reasonGap = useRef<View>(null);
  const addressGap = useRef<View>(null);
  const showGap = useEffectEvent(() =>
    scrollToRef(reasonGap.current ? reasonGap : addressGap, -headerAndStatusBarHeight),
  );
  useEffect(() => {
    if (submitCount > 0) showGap();
  }, [submitCount]);
  return { reasonGap, addressGap };
};

type ReturnFormProps = {
  items: readonly ReturnItem[];
  returnMethods: readonly ReturnMethodFragment[];
};

/** All that a return needs to know. While customer care has to look at a piece first, only the reasons. */
export function ReturnForm({ items, returnMethods }: ReturnFormProps) {
  const { restrictedReasonSelected, values } = useReturnContext();
  const { reasonGap, addressGap } = useShowGap();
  return (
    <>
      <ReturnContent items={items} gapRef={reasonGap} />
      {restrictedReasonSelected ? null : (
        <>
          <View ref={values.addressId ? undefined : addressGap}>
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
