import { useTranslation } from 'react-i18next';
import { AttachmentPreview } from '@/components/attachments/AttachmentPreview';
import { asAttachment } from '@/components/attachments/attachments';
import { FileBox } from '@/components/attachments/FileBox';
import { Labelled } from '@/components/form/Labelled';
import { showAlert } from '@/platform/alert';
import { fileFromDrop, type PickedFile, pickDocument } from '@/platform/documents';
import type { EmployeeForm } from '../useEmployeeForm';

const picture = { base64: false, isPicture: true };

/** The picture by which the new employee's face is known. */
export function FaceImage({ form, change }: EmployeeForm) {
  const { t } = useTranslation();
  const image = form.user_image;

  async function take(picking: Promise<PickedFile | null>) {
    try {
      const picked = await picking;
      if (!picked) return;
      const item = asAttachment(picked, { isFile: true, includeFullExtension: false });
      change({ user_image: { extension: 'jpeg', ...item } });
    } catch {
      showAlert(t('Error'), t('File selection failed'));
    }
  }

  return (
    <Labelled label="facial recognition image">
      <FileBox
        name={t('facial recognition image')}
        isEmpty={!image}
        onPress={() => take(pickDocument(picture))}
        onDrop={(event) => take(fileFromDrop(event, picture))}
      >
        <AttachmentPreview
          isFile
          attachments={image ? [image] : []}
          handleRemoveAttachment={() => change({ user_image: null })}
        />
      </FileBox>
    </Labelled>
  );
}
