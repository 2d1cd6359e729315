/** Keys that no source writes out, because the service sends them as data. */
export const runtimeKeys: readonly string[] = [
  // Kinds of accounts
  'Employee',
  'Office',
  // Kinds of leave
  'Normal Leaves',
  'Emergency Leaves',
  'Unpaid Leaves',
  'Sick Leaves',
  'Bereavement',
  'Maternity_Paternity Leave',
  'Hajj Leave',
  'Work Injury Leave',
  'Study Leave',
  'Sabbatical Leave',
  'Marriage Leave',
];
