import { useTranslation } from 'react-i18next';
import { AttachmentPreview } from '@/components/attachments/AttachmentPreview';
import { askForSource } from '@/components/attachments/askForSource';
import { asAttachment, PICTURE } from '@/components/attachments/attachments';
import { FileBox } from '@/components/attachments/FileBox';
import { Labelled } from '@/components/form/Labelled';
import { showAlert } from '@/platform/alert';
import { platformName } from '@/platform/device';
import { fileFromDrop, type PickedFile, pickDocument } from '@/platform/documents';
import { pickImage } from '@/platform/images';
import type { EmployeeForm } from '../useEmployeeForm';

/** The picture by which the new employee's face is known. */
export function FaceImage({ form, change, comingFace }: EmployeeForm) {
  const { t } = useTranslation();
  const { into, isComing, isDrawn } = comingFace;
  const picture = { base64: false, isPicture: true, into };
  const image = form.user_image;

  async function take(picking: Promise<PickedFile | null>) {
    try {
      const picked = await picking;
      if (!picked) return;
      const item = asAttachment(picked, { isFile: true, includeFullExtension: false });
      change({ user_image: { extension: 'jpeg', ...item } });
    } catch {
      if (isDrawn()) showAlert(t('Error'), t('File selection failed'));
    }
  }

  const takeFile = () => take(pickDocument(picture));

  /** Among its files an iPhone doesn't show its photos. */
  function choose() {
    if (platformName !== 'ios') return takeFile();
    askForSource({
      album: () => take(pickImage('album', { ...PICTURE, base64: false, into })),
      files: takeFile,
    });
  }

  return (
    <Labelled label="facial recognition image">
      <FileBox
        name={t('facial recognition image')}
        isEmpty={!image && !isComing}
        onPress={choose}
        onDrop={(event) => take(fileFromDrop(event, picture))}
      >
        <AttachmentPreview
          isFile
          attachments={image ? [image] : []}
          isComing={isComing}
          handleRemoveAttachment={() => change({ user_image: null })}
        />
      </FileBox>
    </Labelled>
  );
}
