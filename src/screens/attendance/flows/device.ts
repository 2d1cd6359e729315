import { getDeviceId } from '@/platform/device';
import { setMacId } from '@/state/actions';
import { Store } from '@/state/store';

/** The id of this device. It is stored before anything is sent, since every request names it in its header. */
export async function knownDeviceId() {
  const known = Store.getState().auth.mac_id;
  if (known) return known;
  const id = await getDeviceId();
  Store.dispatch(setMacId(id));
  return id;
}
