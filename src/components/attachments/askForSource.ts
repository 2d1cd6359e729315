import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';

/** Asks whether a picture comes from the album or is a file. */
export const askForSource = ({ album, files }: { album: () => void; files: () => void }) =>
  showAlert(localizeFns('Upload Image'), localizeFns('choose image to upload'), [
    { text: localizeFns('Cancel'), style: 'cancel' },
    { text: localizeFns('album'), onPress: album },
    { text: localizeFns('files'), onPress: files },
  ]);
