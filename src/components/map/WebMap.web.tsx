import { useTranslation } from 'react-i18next';
import { mapAddress, type Point } from './mapPage';

/** The web map service's page, in a frame. */
export function WebMap(point: Point) {
  const { t } = useTranslation();
  return (
    <iframe
      title={t('location')}
      src={mapAddress(point)}
      loading="eager"
      referrerPolicy="no-referrer-when-downgrade"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
