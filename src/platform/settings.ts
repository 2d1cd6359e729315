import { requireNativeModule } from 'expo';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { localServiceOf, readSettings } from './readSettings';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

interface Configuration {
  extra?: Record<string, string>;
}

interface InstalledBuild {
  /** Android hands it over as text. */
  manifest: Configuration | string | null;
}

/** Where a development build loads its script from. The configuration that is built into it doesn't know. */
const scriptAddress = () => TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;

/** Of the installed build: an update brings a configuration of its own, in which they may be missing. */
function installedSettings() {
  const { manifest } = requireNativeModule<InstalledBuild>('ExponentConstants');
  const configuration: Configuration | null = typeof manifest === 'string' ? JSON.parse(manifest) : manifest;
  return configuration?.extra;
}

const given = installedSettings();

export const settings = readSettings(
  given,
  given?.apiUrl ?? localServiceOf((__DEV__ && scriptAddress()) || undefined),
);
