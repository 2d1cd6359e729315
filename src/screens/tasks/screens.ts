export { TaskForm } from './form/TaskForm';
export { TasksList } from './list/TasksList';
