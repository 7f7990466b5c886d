/** Runs before each test file. Sets the build settings to an address that only the test's own gateway answers. */
import { developmentSettings } from './settings.ts';

Object.assign(process.env, developmentSettings('http://gateway.test', 'doviks'));
