import { registerRootComponent } from 'expo';
import { enableScreens } from 'react-native-screens';
import { App } from './App';

const PHONE = { width: 360, height: 865 };

/** On a desktop the app runs in a phone-sized frame, because its sizes are scaled from the window. */
const PhoneFrame = () => (
  <div
    style={{
      flex: 1,
      display: 'grid',
      // no higher than the window
      gridTemplateRows: 'minmax(0, 1fr)',
      placeItems: 'center',
      background: '#888',
    }}
  >
    <iframe
      title="phone"
      src={window.location.href}
      style={{ ...PHONE, maxHeight: '100%', border: 0, borderRadius: 24, background: '#fff' }}
    />
  </div>
);

export const mount = () => {
  // like phones, makes tabs that are not in front unreachable
  enableScreens();
  // React Native's links are no links for the browser, so the return key must be handled here
  const pressLink = ({ key, target }: KeyboardEvent) => {
    if (key === 'Enter' && target instanceof HTMLElement && target.role === 'link') target.click();
  };
  document.addEventListener('keydown', pressLink, { capture: true });
  const isDesktop = window.self === window.top && window.innerWidth > 600;
  registerRootComponent(isDesktop ? PhoneFrame : App);
};
