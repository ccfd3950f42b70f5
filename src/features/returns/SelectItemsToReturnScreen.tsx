import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingScreen } from '../../ui/headers/LoadingScreen';
import { SectionListWithTitle } from '../../ui/headers/SectionListWithTitle';
import { LiveText } from '../../ui/LiveText';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';
import { getReturnItemKey, isSameReturnItem } from './returnItem';
import { ReturnProductTile } from './ReturnProductTile';
import { useScrollToInvoice } from './selection/useScrollToInvoice';
import { useSelectItemsToReturnScreen } from './useSelectItemsToReturnScreen';

const ids = appTestIDs.SelectItemsToReturnScreen;

/** The customer selects items from one or more orders. */
export const SelectItemsToReturnScreen = () => {
  const { t } = useTranslation();
  const screen = useSelectItemsToReturnScreen();
  const { returnableOrders, itemsToReturn, failure, pageError, retry, fetchMore } = screen;
  const { listProps, roomBelow } = useScrollToInvoice({
    invoiceId: screen.invoiceId,
    sections: returnableOrders,
    fetchMore,
  });

  const refusal = screen.showSelectReturnItemError
    ? 'selectItemsToReturnScreen.proceedButtonErrorTitle'
    : screen.showNoItemsToReturnError && 'selectItemsToReturnScreen.noItemsToReturnErrorTitle';
  const leftButton = { label: t('header.cancel'), onPress: screen.handleCancel };
  if (screen.isLoading) return <LoadingScreen leftButton={leftButton} />;
  return (
    <SectionListWithTitle
      {...listProps}
      title={t('selectItemsToReturnScreen.navigationTitle')}
      headerProps={{ leftButton }}
      sections={returnableOrders}
      extraData={itemsToReturn}
      keyExtractor={getReturnItemKey}
      renderSectionHeader={({ section }) => (
        <View style={styles.heading}>
          <Typography testID={ids.returnDate}>
            {t('selectItemsToReturnScreen.orderDateTitle', { orderDate: section.orderDate })}
          </Typography>
          <Typography testID={ids.orderId}>{`#${section.orderId}`}</Typography>
        </View>
      )}
      renderItem={({ item }) => (
        <ReturnProductTile
          item={item}
          isItemChecked={itemsToReturn.some((one) => isSameReturnItem(one, item))}
          onPressItem={screen.handleOnPressItem}
        />
      )}
      ListEmptyComponent={failure ? <LoadFailure error={failure} onRetry={retry} /> : null}
      ListFooterComponent={
        <View style={{ minHeight: roomBelow }}>
          {pageError ? <LoadFailure error={pageError} onRetry={fetchMore} /> : null}
        </View>
      }
      onEndReached={fetchMore}
      onEndReachedThreshold={0.2}
      footerContent={
        screen.isAnswered ? (
          <View style={styles.footer}>
            {refusal ? (
              <LiveText
                // A new key for each press makes screen readers read the error again.
                key={screen.refusals}
                role="alert"
                accessibilityLiveRegion="polite"
                style={styles.error}
              >
                {t(refusal)}
              </LiveText>
            ) : null}
            <Button
              title={t('selectItemsToReturnScreen.proceedReturnButtonTitle')}
              onPress={screen.handlePressProceedToReturn}
              testID={ids.submitButton}
            />
          </View>
        ) : null
      }
    />
  );
};

const styles = createStyles({
  heading: {
    paddingVertical: '$unit * 2',
    paddingHorizontal: '$containerPadding',
    backgroundColor: '$backgroundColorDefault',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  footer: {
    padding: '$containerPadding',
    gap: '$unit',
    borderTopWidth: 1,
    borderColor: '$dividerColor',
  },
  error: { color: '$textColorError' },
});
