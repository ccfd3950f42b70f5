import { useRef, useState } from 'react';
import { View } from 'react-native';
import { object, string } from 'yup';

import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { ModalWithForm } from '../forms/ModalWithForm';
import { TextField } from '../forms/TextField';
import { GridWithTitle } from '../headers/GridWithTitle';
import { ModalWithTitle } from '../headers/ModalWithTitle';
import { SectionListWithTitle } from '../headers/SectionListWithTitle';
import { useAutoScroll } from '../layout/AutoScrollProvider';
import { useDimensions } from '../layout/useDimensions';
import { ModalWrapper } from '../ModalWrapper';
import { NotificationsKey } from '../toasts/notificationChannels';
import { useNotification } from '../toasts/notifications';
import { Typography } from '../Typography';

const numbers = Array.from({ length: 60 }, (_, place) => place + 1);
const headerProps = { leftButton: { label: 'Back' }, rightButton: { label: 'Edit' } };
const footer = <Button title="Go to checkout" style={{ margin: 10 }} />;

function Row({ children }: { children: string }) {
  const [presses, setPresses] = useState(0);
  return (
    <View style={styles.row}>
      <Button
        title={`${children} — ${presses}`}
        testID={children}
        variant="tertiary"
        onPress={() => setPresses(presses + 1)}
      />
    </View>
  );
}

const TopContent = <Typography style={{ padding: 10 }}>Top content: 60 items</Typography>;

function ToastButton() {
  const { addNotification } = useNotification();
  const show = () => addNotification(NotificationsKey.WISHLIST, { message: 'Moved to bag' });
  return <Button title="Show a toast" testID="toast" onPress={show} />;
}

/** Scrolls to a field far below, as forms do with the first error. */
function FarField() {
  const field = useRef<View>(null);
  const { scrollToRef, scrollToTop } = useAutoScroll();
  const { headerAndStatusBarHeight } = useDimensions();
  return (
    <>
      <Button
        title="To the field at the end"
        testID="toField"
        variant="secondary"
        onPress={() => scrollToRef(field, -headerAndStatusBarHeight)}
      />
      <View style={styles.far} />
      <View ref={field} testID="field" style={styles.row}>
        <Button title="To the top" testID="toTop" variant="secondary" onPress={scrollToTop} />
      </View>
    </>
  );
}

export function TitleScreen() {
  return (
    <ModalWithTitle
      title="Shopping bag"
      titleTestID="smallTitle"
      headerProps={headerProps}
      notificationsKey={NotificationsKey.WISHLIST}
      topContent={TopContent}
      footerContent={footer}
    >
      <ToastButton />
      {numbers.map((number) => (
        <Row key={number}>{`Item ${number}`}</Row>
      ))}
      <FarField />
      {numbers.map((number) => (
        <Row key={number}>{`Later item ${number}`}</Row>
      ))}
    </ModalWithTitle>
  );
}

export function GridScreen() {
  return (
    <GridWithTitle
      title="Wishlist"
      headerProps={headerProps}
      topContent={TopContent}
      numColumns={2}
      data={numbers}
      keyExtractor={String}
      renderItem={({ item }) => (
        <View style={styles.half}>
          <Row>{`Item ${item}`}</Row>
        </View>
      )}
    />
  );
}

const months = ['June', 'May', 'April'].map((title) => ({ title, data: numbers.slice(0, 12) }));

export function SectionsScreen() {
  return (
    <SectionListWithTitle
      title="Order history"
      headerProps={headerProps}
      sections={months}
      keyExtractor={String}
      renderSectionHeader={({ section }) => (
        <Typography bold style={styles.section}>
          {section.title}
        </Typography>
      )}
      renderItem={({ item, section }) => <Row>{`${section.title} ${item}`}</Row>}
      footerContent={footer}
    />
  );
}

export function ModalWrapperScreen() {
  const [isLoading, setIsLoading] = useState(false);
  return (
    <ModalWrapper
      title="New shipping address"
      headerProps={{ leftButton: { label: 'Cancel' }, rightButton: { label: 'Done' } }}
      loading={isLoading}
      loadingLabel="Sending"
      footerContent={<Button title="Save" testID="save" onPress={() => setIsLoading(true)} />}
    >
      {numbers.slice(0, 30).map((number) => (
        <Row key={number}>{`Line ${number}`}</Row>
      ))}
    </ModalWrapper>
  );
}

const schema = object({ inquiry: string().trim().required('Description is required') });

export function FormScreen() {
  const [sent, setSent] = useState('');
  return (
    <ModalWithForm
      title="Cancel order"
      headerProps={{ leftButton: { label: 'Back' } }}
      validationSchema={schema}
      disclaimer="Depending on the status of your order, certain changes will no longer be available."
      submitTitle="Confirm cancellation"
      submitTestID="confirm"
      onSubmit={({ inquiry }) => setSent(inquiry)}
      childrenContainerStyle={styles.form}
    >
      <TextField name="inquiry" label="Other inquiry" testID="inquiry" multiline />
      <Typography testID="sent">{sent}</Typography>
      {numbers.slice(0, 20).map((number) => (
        <Row key={number}>{`Line ${number}`}</Row>
      ))}
    </ModalWithForm>
  );
}

const styles = createStyles({
  row: { borderBottomWidth: 1, borderColor: '$dividerColor' },
  far: { height: '$unit * 200' },
  half: { flex: 1 },
  section: { padding: '$containerPadding', backgroundColor: '$backgroundColorContainer' },
  form: { padding: '$containerPadding' },
});
