import { useAppSelector } from '@/hooks/store';
import { useMenu } from '@/hooks/useMenu';
import { vxltId } from '@/utils/storeSelection';

/** The menu of the selected restaurant; undefined until it has loaded. */
export const useStoreMenu = () => {
  const { menu, failure, reload } = useMenu();
  const locationId = useAppSelector(({ cartReducer }) => vxltId(cartReducer));
  const isLoaded = locationId !== '' && menu.locationId === locationId;
  return {
    menu: isLoaded ? menu : undefined,
    state: { hasNoStore: !locationId, failure: locationId && !isLoaded ? failure : '', reload },
  };
};
