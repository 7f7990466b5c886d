import 'expo';
import { setBadge } from '@/platform/push';
import { keepSplash } from '@/platform/splash';
import { startPush } from '@/services/push';
import { mount } from './mount';

keepSplash();
setBadge(0);
startPush();
mount();
