/*
 * Lists a member's saved cars through the same list component as the addresses. Each car becomes a
 * row with one line of text, and the form for cars opens with the row's id, or with an undefined
 * id for a new car. Loading, limit and texts are passed in, so no list state is kept here.
 */
import { MembersOnly } from '@/components/account/MembersOnly';
import { limits } from '@/config/limits';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { carListText } from '@/utils/vehicle';
import { SavedList } from './SavedList';

export const QELVehicleDetails = () => (
  <MembersOnly route="QELVehicleDetails">
    <Vehicles />
  </MembersOnly>
);

/**
 * The rows are reversed after map, which has made a new array. Array.reverse works in place, so
 * calling it on cars directly would change the store's own array. Cars 1, 2 and 3 in the store
 * appear as 3, 2 and 1.
 */
const Vehicles = () => {
  const { t } = useTranslation();
  const { getVehicle } = useUser();
  const { navigateTo } = useNavigations();
  // The order page reads the same array and offers its first car by default, so the reversed order
  // must stay within this list.
  const cars = useAppSelector(({ vechicleReducer }) => vechicleReducer.vehicles);
  return (
    <SavedList
      title={t('vehicleDetails.vehicle')}
      // the newest first
      items={cars.map((car) => ({ id: car.id, icon: 'vehicle' as const, name: carListText(car) })).reverse()}
      maxItems={limits.vehiclelimit}
      part="vehicle"
      load={() => getVehicle()}
      texts={{
        add: 'orderList.addnewVehicle',
        empty: t('savedAddressPage.noVehicleSaved'),
        full: t('orderList.limitVehicle'),
      }}
      emptyIcon="empty-vehicles"
      openForm={(id) => navigateTo('QELAddVehicle', { id })}
      screenName={eventsConstants.screenName.addVehicle}
      testIDs={{
        back: tID('qelvehicledetails/back'),
        title: tID('qelpersonalinfo/personalinfo'),
        item: tID('qelvechiledetails/vechileList'),
        edit: tID('qelvechiledetails/edit'),
        add: 'addButton',
        empty: 'no-addressview',
        emptyText: 'NO-VECHICLE-SAVED',
      }}
    />
  );
};
