import type { RefObject } from 'react';
import { useFormState } from 'react-hook-form';
import { View } from 'react-native';

import { getShownSize } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { Typography } from '../../../ui/Typography';
import type { ReturnFormValues } from '../returnFormValues';
import {
  getReturnItemKey,
  isSameReturnItem,
  type ReturnItem,
  type ReturnItemKey,
} from '../returnItem';
import { ReturnProductTile } from '../ReturnProductTile';
import { useReturnContext } from '../returnRequest';
import { ReasonOverlay } from './ReasonOverlay';

type ReturnContentProps = {
  items: readonly ReturnItem[];
  /** The first item without a reason. It gets `firstErrorRef`, so that the screen can scroll to it. */
  unexplained?: ReturnItemKey;
  firstErrorRef: RefObject<View | null>;
};

/** The items to return, each with its reason. */
export function ReturnContent({ items, unexplained, firstErrorRef }: ReturnContentProps) {
  const { t } = useTranslation();
  const { values, setItemReason } = useReturnContext();
  const { errors } = useFormState<ReturnFormValues>({ name: 'items' });
  return (
    <>
      <Container style={styles.header}>
        <Typography uppercase accessibilityRole="header">
          {t('returnContent.headerTitle', { numberOfItems: items.length })}
        </Typography>
      </Container>
      {items.map((item) => (
        <View
          key={getReturnItemKey(item)}
          ref={unexplained && isSameReturnItem(item, unexplained) ? firstErrorRef : undefined}
          style={styles.item}
        >
          <ReturnProductTile item={item} />
          <Container>
            <ReasonOverlay
              itemName={[item.name, getShownSize(item.size)].filter(Boolean).join(', ')}
              reasonId={values.items?.find((one) => isSameReturnItem(one, item))?.reasonId}
              showHelperText={Boolean(errors.items)}
              onChange={(reasonId) => setItemReason(item, reasonId)}
            />
          </Container>
        </View>
      ))}
    </>
  );
}

const styles = createStyles({
  header: { paddingVertical: '$unit * 2' },
  item: { paddingBottom: '$unit * 3', borderBottomWidth: 1, borderColor: '$dividerColor' },
});
