import 'expo';
import { keepSplash } from '@/platform/splash';
import { startPush } from '@/services/push';
import { mount } from './mount';

keepSplash();
startPush();
mount();
