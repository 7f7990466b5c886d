/** The menu and its categories. */
export { QELMenu } from '@/screens/menu/QELMenu';
export { QELMenuCategory } from '@/screens/menu/QELMenuCategory';
