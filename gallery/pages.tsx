import type { ComponentType } from 'react';
import { AccountPage } from './account';
import { BankedPage } from './banked';
import { BrandArtPage } from './brandArt';
import { CarouselPage } from './carousel';
import { confirmationPages } from './confirmation';
import { FieldsPage } from './fields';
import { FlowArtPage } from './flowArt';
import { HomePage } from './home';
import { IconsPage } from './icons';
import { ButtonsPage, KitPage, LoadingPage } from './kit';
import { OffersPage, PromoCodePage } from './offers';
import { OrderSetupPage } from './orderSetup';
import { paymentPages } from './payment';
import { FailedPage, StatesPage, sheetPages, ToastsPage } from './sheets';
import { SparePage } from './spare';
import { storePages } from './stores';
import { SuggestionsPage } from './suggestions';
import { tacoPages } from './tacos';
import { TextPage } from './text';

/** The gallery's pages by name. */
export const pages: Record<string, ComponentType> = {
  text: TextPage,
  buttons: ButtonsPage,
  kit: KitPage,
  loading: LoadingPage,
  carousel: CarouselPage,
  suggestions: SuggestionsPage,
  fields: FieldsPage,
  account: AccountPage,
  ...sheetPages,
  toasts: ToastsPage,
  states: StatesPage,
  failed: FailedPage,
  home: HomePage,
  icons: IconsPage,
  flowArt: FlowArtPage,
  brandArt: BrandArtPage,
  ...storePages,
  orderSetup: OrderSetupPage,
  offers: OffersPage,
  promoCode: PromoCodePage,
  banked: BankedPage,
  ...paymentPages,
  ...confirmationPages,
  ...tacoPages,
  spare: SparePage,
};
