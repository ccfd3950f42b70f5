import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { ModalWithForm } from '../../ui/forms/ModalWithForm';
import { appTestIDs } from '../../ui/testIDs';
import { ChangeOptions } from './change/ChangeOptions';
import { useOrderEditScreen } from './change/useOrderEditScreen';
import { OrderTileContainer } from './OrderTileContainer';
import { getOrderKey } from './returnOrOrder';

const ids = appTestIDs.OrderEditScreen;

export const OrderEditScreen = () => {
  const { t } = useTranslation();
  const screen = useOrderEditScreen();
  const { order } = screen;
  return (
    <ModalWithForm
      title={t('orderDetailsViewController.actionEditOrderTitle')}
      headerProps={{ leftButton: { label: t('header.cancel'), onPress: screen.handleCancel } }}
      disclaimer={t('editOrder.disclaimer')}
      submitTitle={t('editOrder.submitChanges')}
      submitTestID={ids.submitButton}
      onSubmit={screen.handleOnSubmit}
      validationSchema={screen.formSchema}
      validationMode="onSubmit"
      scrollPositionWhenOpenKeyboard={screen.scrollPositionWhenOpenKeyboard}
      loading={screen.isLoading}
      loadingLabel={t('activityIndicator.loading')}
    >
      {order ? (
        <OrderTileContainer key={getOrderKey(order)} item={order} scrollViewStyle={styles.tile} />
      ) : null}
      <ChangeOptions
        options={screen.editOptions}
        chosen={screen.reason}
        onChoose={screen.handleOnChange}
        onTextPosition={screen.setScrollPositionWhenOpenKeyboard}
      />
    </ModalWithForm>
  );
};

const styles = createStyles({ tile: { marginVertical: '$unit * 3' } });
