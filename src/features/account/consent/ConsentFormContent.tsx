import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { LiveText } from '../../../ui/LiveText';
import { Typography } from '../../../ui/Typography';
import { ConsentFormItem } from './ConsentFormItem';
import type { ConsentTarget } from './consentItems';
import type { ConsentFormItemState } from './useConsentFormContainer';

type ConsentFormContentProps = {
  items: readonly ConsentFormItemState[];
  refusals: number;
  onNavigateTo: (target: ConsentTarget) => void;
};

/** The consents that the law requires one by one, and a checkbox that ticks them all. */
export function ConsentFormContent({ items, refusals, onNavigateTo }: ConsentFormContentProps) {
  const { t } = useTranslation();
  const { scrollToRef } = useAutoScroll();
  const { headerAndStatusBarHeight } = useDimensions();
  const firstMissing = useRef<View>(null);
  const showFirstMissing = useEffectEvent(() =>
    scrollToRef(firstMissing, -headerAndStatusBarHeight),
  );
  useEffect(() => {
    if (refusals > 0) showFirstMissing();
  }, [refusals]);
  const Title = refusals > 0 ? LiveText : Typography;
  const missing = items.find(({ error }) => error);
  return (
    <>
      <View style={styles.top}>
        {/* A new `key` mounts the title again, because screen readers announce an alert only when it
           appears. */}
        <Title
          key={refusals}
          role={refusals > 0 ? 'alert' : undefined}
          accessibilityLiveRegion="polite"
          style={styles.title}
        >
          {t('consentForm.title')}
        </Title>
        <View style={styles.agreeAll}>
          <ConsentFormItem
            label={t('consentForm.agreeAll')}
            checkbox={{
              checked: items.every(({ checkbox }) => checkbox.checked),
              onChange: (isChecked) =>
                items.forEach(({ checkbox }) => checkbox.onChange(isChecked)),
            }}
          />
        </View>
      </View>
      <View style={styles.line} />
      <View style={styles.items}>
        {items.map((item) => {
          const { label, target, checkbox, error } = item;
          return (
            <View key={label} ref={item === missing ? firstMissing : undefined}>
              <ConsentFormItem
                label={label}
                onPressLink={target && (() => onNavigateTo(target))}
                checkbox={checkbox}
                isRequired
                error={error}
              />
            </View>
          );
        })}
      </View>
    </>
  );
}

const styles = createStyles({
  top: { paddingTop: '$unit * 4', paddingHorizontal: '$unit * 2' },
  title: { color: '$textColorPrimary' },
  agreeAll: { marginTop: '$unit * 6' },
  line: {
    height: 1,
    marginTop: '$unit * 6',
    marginBottom: '$unit * 1.5',
    backgroundColor: '$dividerColor',
  },
  items: { paddingHorizontal: '$unit * 2', paddingVertical: '$unit * 3' },
});
