import { AppRegistry } from 'react-native';
import { App } from './App';

/** The native projects start the component registered under this key. */
export const mount = () => AppRegistry.registerComponent('QvPomelin', () => App);
