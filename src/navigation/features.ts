// Each feature's code is one script, loaded when something of it first opens. Its file `screens.ts` exports what opens; what
// other features draw is in its index.ts.
export const adjustments = () => import('@/screens/adjustments/screens');
export const announcements = () => import('@/screens/announcements/screens');
export const assets = () => import('@/screens/assets/screens');
export const assignments = () => import('@/screens/assignments/screens');
export const attendance = () => import('@/screens/attendance/screens');
export const board = () => import('@/screens/board/screens');
export const checkIns = () => import('@/screens/check-ins/screens');
export const claims = () => import('@/screens/claims/screens');
export const dashboard = () => import('@/screens/dashboard/screens');
export const directory = () => import('@/screens/directory/screens');
export const employeeForm = () => import('@/screens/employee-form/screens');
export const loans = () => import('@/screens/loans/screens');
export const letters = () => import('@/screens/letters/screens');
export const notifications = () => import('@/screens/notifications/screens');
export const pay = () => import('@/screens/pay/screens');
export const penalties = () => import('@/screens/penalties/screens');
export const pettyCash = () => import('@/screens/petty-cash/screens');
export const profile = () => import('@/screens/profile/screens');
export const requests = () => import('@/screens/requests/screens');
export const roster = () => import('@/screens/roster/screens');
export const schedules = () => import('@/screens/schedules/screens');
export const shiftForm = () => import('@/screens/shift-form/screens');
export const tasks = () => import('@/screens/tasks/screens');
export const subscription = () => import('@/screens/subscription/screens');
