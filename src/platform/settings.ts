import Constants from 'expo-constants';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { localServiceOf, readSettings } from './readSettings';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** Where a development build loads its script from. The configuration that is built into it doesn't know. */
const scriptAddress = () => TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;

const given = Constants.expoConfig?.extra;

export const settings = readSettings(
  given,
  given?.apiUrl ?? localServiceOf((__DEV__ && scriptAddress()) || undefined),
);
