/** The days of a month, in shifts or on flexible hours. */
export { TimeSheet } from './flex/TimeSheet';
export { DaysOfMonth } from './shifts/DaysOfMonth';
export { signTime } from './shifts/dayTexts';
export { HistoryList } from './shifts/HistoryList';
export { PunchLine } from './shifts/PunchLine';
