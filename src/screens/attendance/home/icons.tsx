import * as Attendance from '@/components/icons/attendance';
import { mirrored } from '@/components/icons/mirrored';

export { FieldWork, House } from '@/components/icons/workPlaces';

export const LogInArrow = mirrored(Attendance.SignIn);
