import type { ComponentType } from 'react';

import { AddressFormExample } from './AddressFormExample';
import { Cards } from './Cards';
import { Forms } from './Forms';
import { HeadersAndIcons } from './HeadersAndIcons';
import { Lists } from './Lists';
import { Products } from './Products';
import { Sheets } from './Sheets';
import { TextsAndButtons } from './TextsAndButtons';
import {
  FormScreen,
  ModalWrapperScreen,
  GridScreen,
  SectionsScreen,
  TitleScreen,
} from './TitleScreens';

/** The sections of the page, by their names after the "#" in the URL. */
export const sections: Partial<Record<string, ComponentType>> = {
  texts: TextsAndButtons,
  forms: Forms,
  lists: Lists,
  sheets: Sheets,
  headersAndIcons: HeadersAndIcons,
  products: Products,
  cards: Cards,
};

/** Components that fill a whole screen. */
export const screens: Partial<Record<string, ComponentType>> = {
  fullForm: AddressFormExample,
  frame: ModalWrapperScreen,
  title: TitleScreen,
  grid: GridScreen,
  sectionList: SectionsScreen,
  formScreen: FormScreen,
};
