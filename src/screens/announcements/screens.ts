export { AnnouncementsFormScreen } from './form/AnnouncementsFormScreen';
export { AnnouncementsListScreen } from './list/AnnouncementsListScreen';
