import 'expo';
import { setBadge } from '@/platform/push';
import { keepSplash } from '@/platform/splash';
import { mount } from './mount';

keepSplash();
setBadge(0);
mount();
