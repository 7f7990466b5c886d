/*
 * Lists a member's saved addresses by turning the store's records into the rows of a general list
 * component. That component gets the loader, the limit, the texts and a way to open the form, so
 * this code holds no list state of its own. The same form serves both adding and editing: an id
 * opens that address, and no id opens an empty form.
 */
import { MembersOnly } from '@/components/account/MembersOnly';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { cityStateZipView } from '@/utils/address';
import { tID } from '@/utils/testId';
import { SavedList } from './SavedList';

/**
 * The content is a component of its own, so its hooks run only when MembersOnly renders its
 * children.
 */
export const QELAddress = () => (
  <MembersOnly route="QELAddress">
    <Addresses />
  </MembersOnly>
);

/**
 * The default mark decides the icon before the name does. A default address named Home gets the
 * star and 'Home • ' followed by the translated default text; if it has no name, the text stands
 * alone without the dot. An address with neither gets the location icon and an empty name. Empty
 * parts are filtered out before joining, so a missing unit leaves no trailing comma.
 */
const Addresses = () => {
  const { t } = useTranslation();
  const { getSavedAddress } = useUser();
  const { navigateTo } = useNavigations();
  // Read from the store, so the rows follow when the saved addresses there change.
  const saved = useAppSelector(({ userReducer }) => userReducer.savedAddress);
  return (
    <SavedList
      title={t('savedAddressPage.addresses')}
      items={saved.map(({ id, address }) => ({
        id,
        icon: address.default ? 'star-notSelected' : address.locationName ? 'home' : 'location',
        name: [address.locationName, address.default && t('savedAddressPage.default')].filter(Boolean).join(' • '),
        lines: [[address.address1, address.address2].filter(Boolean).join(', '), cityStateZipView(address)],
        testIDs: {
          name: tID(address.default ? 'qeladdress/default-address-type' : 'qeladdress/address'),
          lines: [tID('qeladdress/address'), tID('qeladdress/city/state/postalCode')],
        },
      }))}
      maxItems={limits.addressLimit}
      part="address"
      load={() => getSavedAddress()}
      texts={{
        add: 'savedAddressPage.addNewAddress',
        empty: t('savedAddressPage.noAddressesSaved'),
        full: t('savedAddressPage.addressListMaximumLimit'),
      }}
      emptyIcon="nosaved"
      openForm={(id) => navigateTo('QELAddAddressModal', id ? { id } : undefined)}
      screenName={eventsConstants.screenName.addAddress}
      testID={tID('qeladdress/address-limit')}
      testIDs={{
        title: tID('savedAddressPage/addresses'),
        item: tID('qeladdress/address-card'),
        edit: tID('qeladdress/edit-address'),
        add: tID('qeladdress/add-new-address'),
        full: tID('qeladdress/address-list-max-limit'),
        empty: tID('qeladdress/no-address-view'),
        emptyText: tID('qeladdress/no-address-saved'),
      }}
    />
  );
};
