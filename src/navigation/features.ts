import { Script } from './Script';

// Each feature's code is one script, loaded when something of it first opens. Its file `screens.ts` exports what opens; what
// other features draw is in its index.ts.
export const adjustments = new Script(() => import('@/screens/adjustments/screens'));
export const announcements = new Script(() => import('@/screens/announcements/screens'));
export const assets = new Script(() => import('@/screens/assets/screens'));
export const assignments = new Script(() => import('@/screens/assignments/screens'));
export const attendance = new Script(() => import('@/screens/attendance/screens'));
export const board = new Script(() => import('@/screens/board/screens'));
export const checkIns = new Script(() => import('@/screens/check-ins/screens'));
export const claims = new Script(() => import('@/screens/claims/screens'));
export const dashboard = new Script(() => import('@/screens/dashboard/screens'));
export const directory = new Script(() => import('@/screens/directory/screens'));
export const employeeForm = new Script(() => import('@/screens/employee-form/screens'));
export const loans = new Script(() => import('@/screens/loans/screens'));
export const letters = new Script(() => import('@/screens/letters/screens'));
export const notifications = new Script(() => import('@/screens/notifications/screens'));
export const pay = new Script(() => import('@/screens/pay/screens'));
export const penalties = new Script(() => import('@/screens/penalties/screens'));
export const pettyCash = new Script(() => import('@/screens/petty-cash/screens'));
export const profile = new Script(() => import('@/screens/profile/screens'));
export const requests = new Script(() => import('@/screens/requests/screens'));
export const roster = new Script(() => import('@/screens/roster/screens'));
export const schedules = new Script(() => import('@/screens/schedules/screens'));
export const shiftForm = new Script(() => import('@/screens/shift-form/screens'));
export const tasks = new Script(() => import('@/screens/tasks/screens'));
export const subscription = new Script(() => import('@/screens/subscription/screens'));
