import { configureStore } from '@reduxjs/toolkit';
import { homepageReducer } from './homepage/slice';

/** A store with every part at its start. The app makes one; each test makes its own. */
export const createStore = () => configureStore({ reducer: { homepageReducer } });

export type Store = ReturnType<typeof createStore>;
export type RootState = ReturnType<Store['getState']>;
export type AppDispatch = Store['dispatch'];
