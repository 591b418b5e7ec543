import { useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { storage } from '@/platform/storage';
import { persist } from './persist';
import {
  type Action,
  type AppState,
  fittingState,
  persistedKeys,
  reducers,
  type StateKey,
  saveTogether,
} from './state';

export const store = createStore<AppState, Action>(reducers);

export const persistor = persist(
  { ...store, restore: (stored) => store.dispatch(saveTogether(fittingState(stored))) },
  storage,
  'root',
  persistedKeys,
);

/** Gives the value of one key of the app's state. The component is drawn again when the value changes. */
export const useAppState = <Key extends StateKey>(key: Key): AppState[Key] =>
  useSelector((state: AppState) => state[key]);
