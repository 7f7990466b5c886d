import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { ChooseStorePanel } from '@/components/orderSetup/ChooseStorePanel';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { WhenIdle } from '@/components/WhenIdle';
import { checkAppBrandName } from '@/config/brand';
import { navigate, navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useCartContents } from '@/hooks/useCartContents';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { qelMenuCategoryStyle } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Without a title this is the first screen of the menu. It shows the brand's logo, or the name of the group order.
   */
  title?: string;
  hasNoStore: boolean;
  /** Why there is no menu. */
  failure: string;
  reload: () => void;
  toastRef: Ref<ToastHandle>;
  /** The menu. */
  children: ReactNode;
  testID: string;
  testIDs: { orderBar: string };
}

/**
 * The frame of both menu screens: header, order bar and toasts, and what replaces the menu while it loads or after a
 * failure.
 */
export const MenuFrame = ({ title, hasNoStore, failure, reload, toastRef, children, ...props }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // the grill brand has no order bar above the products
  const hasBar = title === undefined || checkAppBrandName('pomelin');
  const groupName = useAppSelector(({ cartReducer }) => cartReducer.groupOrder.groupName);
  const isGroupMember = useAppSelector(({ cartReducer }) => cartReducer.groupOrder.isGOMember);
  if (failure) return <QELNetworkError onTryAgainPress={reload} />;
  return (
    <View style={qelMenuCategoryStyle(theme).container} testID={props.testID}>
      {title === undefined ? (
        <TabScreenHeader
          logo={!groupName}
          title={groupName ? t('groupOrder.orderInfoTitles', { title: groupName }) : t('bottomNavigationMenus.menu')}
          hasName={!!groupName}
          // a member of a group order only chooses dishes
          hasMenu={!isGroupMember}
          testIDs={{ back: tID('qelmenu/rewards') }}
        />
      ) : (
        <CategoryHeader title={title} />
      )}
      {hasNoStore ? (
        <ChooseStorePanel />
      ) : (
        <WhenIdle>
          {hasBar && <QELLastPickup testID={props.testIDs.orderBar} />}
          {children}
        </WhenIdle>
      )}
      <QELToastMessage ref={toastRef} overTitle />
    </View>
  );
};

/** A component of its own, so that a change of the cart renders only the number. */
const CategoryHeader = ({ title }: { title: string }) => {
  const { navigateTo, navigation } = useNavigations();
  const { count: itemLength } = useCartContents();
  const press = (icon: IconName) => {
    if (icon === 'cart') return navigate('QELCart');
    return navigation.getParent() ? navigateTo('QELMenu') : navigateToTab('menu');
  };
  return (
    <QELTopNavigationForCart
      title={title}
      leftIcon="arrow-left"
      testIDs={{ back: tID('qelmenucategory/back'), title: tID('qelmenucategory/categoryTitle') }}
      itemLength={itemLength}
      onIconClick={press}
    />
  );
};
