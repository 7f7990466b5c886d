import 'expo';
import { LogBox } from 'react-native';
import { keepSplash } from '@/platform/splash';
import { startPush } from '@/services/push';
import { mount } from './mount';

// warnings would cover the main button of a development build; the console shows them too
LogBox.ignoreAllLogs();
void keepSplash();
startPush();
mount();
