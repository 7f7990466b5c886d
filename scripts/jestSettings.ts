/** Runs before each test file: the build settings point at a gateway that only exists inside the test. */
import { developmentSettings } from './settings.ts';

Object.assign(process.env, developmentSettings('http://gateway.test', 'doviks'));
