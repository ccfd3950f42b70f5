import { useRef, useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { SelectOverlay } from '../forms/SelectOverlay';
import { EActionItemVariant } from '../sheets/ActionItem';
import { ActionList } from '../sheets/ActionList';
import { ActionSheetOverlay } from '../sheets/ActionSheetOverlay';
import { ModalOverlay, type ModalOverlayHandle } from '../sheets/ModalOverlay';
import { Typography } from '../Typography';
import { Example } from './Example';

const countries = ['Canada', 'Central African Republic', 'France', 'Japan', 'Korea (South)'];
const options = Array.from({ length: 100 }, (_, place) => {
  const title = `${countries[place % countries.length]} ${place + 1}`;
  return { id: title, title };
});
const sizes = ['XS', 'S', 'M', 'L — only 2 left', 'XL — sold out'];

type OpenSheet = 'select' | 'sort' | 'sizes' | 'loading' | 'inPlace';

export function Sheets() {
  const { t } = useTranslation();
  const [openSheet, setOpenSheet] = useState<OpenSheet>();
  const [heard, setHeard] = useState<string[]>([]);
  const modalRef = useRef<ModalOverlayHandle>(null);
  const hear = (event: string) => setHeard((events) => [...events, event]);
  const propsOf = (sheet: OpenSheet) => ({
    isOpen: openSheet === sheet,
    onClosed: () => {
      hear(`${sheet} closed`);
      setOpenSheet(undefined);
    },
  });
  const buttonFor = (sheet: OpenSheet) => (
    <Button title={sheet} testID={`open-${sheet}`} onPress={() => setOpenSheet(sheet)} />
  );
  return (
    <>
      <Example name="SelectOverlay, ActionSheetOverlay, ModalOverlay">
        {buttonFor('select')}
        {buttonFor('sort')}
        {buttonFor('sizes')}
        {buttonFor('loading')}
        <Button title="modal" testID="open-modal" onPress={() => modalRef.current?.open()} />
        <Typography testID="heard">{heard.join(', ')}</Typography>
      </Example>
      <Example name="ActionSheetOverlay inside its parent">
        <View style={styles.parent}>
          {buttonFor('inPlace')}
          <ActionSheetOverlay
            label={t('reasonOverlay.selectReasonTitle')}
            {...propsOf('inPlace')}
            inPortal={false}
            height={200}
          >
            <ActionList
              header={t('reasonOverlay.selectReasonTitle')}
              subHeader="Fits small"
              items={sizes.map((label) => ({ label }))}
            />
          </ActionSheetOverlay>
        </View>
      </Example>
      <SelectOverlay
        isOpen={openSheet === 'select'}
        close={propsOf('select').onClosed}
        onSelect={({ title }) => {
          hear(title);
          setOpenSheet(undefined);
        }}
        options={options}
        title="Country/Region"
        optionsTestID="countrySearch"
        cancelButtonTestID="countryCancel"
      />
      <ActionSheetOverlay label={t('productListing.sortBottomSelectorTitle')} {...propsOf('sort')}>
        <ActionList
          header={t('productListing.sortBottomSelectorTitle')}
          subHeader={{ text: 'Reset', onPress: () => hear('reset') }}
          items={['Trending', 'New arrivals', 'Price: low to high'].map((label, position) => ({
            label,
            selected: position === 1,
            onPress: () => setOpenSheet(undefined),
          }))}
        />
      </ActionSheetOverlay>
      <ActionSheetOverlay label={t('productDescription.sizeSelectorTitle')} {...propsOf('sizes')}>
        <ActionList
          header={t('productDescription.sizeSelectorTitle')}
          subHeader={{ text: t('sizeGuide.title'), onPress: () => hear('size guide') }}
          variant={EActionItemVariant.DENSE}
          selectable={false}
          items={sizes.map((label, position) => ({
            label,
            disabled: position === 4,
            onPress: () => hear(label),
          }))}
        />
      </ActionSheetOverlay>
      <ActionSheetOverlay label="Loading" {...propsOf('loading')} isLoading />
      <ModalOverlay
        modalRef={modalRef}
        onModalOpen={() => hear('modal opened')}
        onModalClose={() => hear('modal closed')}
        title={{ text: 'Street address' }}
        leftButton={{ label: 'Cancel', onPress: () => modalRef.current?.close() }}
      >
        <Typography>Covers the whole screen</Typography>
      </ModalOverlay>
    </>
  );
}

const styles = createStyles({ parent: { height: '$unit * 60' } });
