import { expect, test } from 'vitest';
import { findTrespasses, readImports } from './fences';

test('nothing in src crosses a fence', () => {
  const imports = readImports();
  expect(imports).toContainEqual({ by: 'state/signedIn.ts', module: './store' });
  expect(findTrespasses(imports)).toEqual([]);
});

test.each([
  ['screens/pay/PaySlip.tsx', '@/screens/loans'],
  ['screens/pay/PaySlip.tsx', './lines'],
  ['navigation/features.ts', '@/screens/pay/screens'],
  ['unopened/claims/Item.tsx', '@/screens/claims/mine/totals'],
  ['state/signedIn.ts', './unsent/patches'],
  ['state/unsent/workers.ts', './actions'],
  ['state/runningStore.ts', '../../service/start'],
  ['screens/pay/PaySlip.tsx', 'react'],
])('%s may import %s', (by, module) => {
  expect(findTrespasses([{ by, module }])).toEqual([]);
});

test.each([
  [
    'screens/pay/PaySlip.tsx',
    '@/screens/loans/amounts',
    'export what is needed in src/screens/loans/index.ts',
  ],
  [
    'screens/pay/PaySlip.tsx',
    '@/screens/loans/screens',
    'export what is needed in src/screens/loans/index.ts',
  ],
  ['navigation/overlays.tsx', '@/screens/pay/PaySlip', 'export what is needed in src/screens/pay/index.ts'],
  ['screens/pay/PaySlip.tsx', '../loans', 'write "@/screens/loans"'],
  ['screens/pay/PaySlip.tsx', '@/screens/pay/lines', 'write its path from here'],
  ['screens/pay/PaySlip.tsx', '@/unopened/CheckBox', 'move it to the feature that opens it'],
  ['screens/pay/PaySlip.tsx', '@/state/unsent/claims', 'move its action, patch and worker'],
  ['state/workers/claims.ts', '../unsent/claims', 'move its action, patch and worker'],
])('%s may not import %s', (by, module, advice) => {
  expect(findTrespasses([{ by, module }])).toEqual([expect.stringContaining(advice)]);
});

test('a circle of features is told once, with the imports that close it', () => {
  const circle = [
    { by: 'screens/pay/PaySlip.tsx', module: '@/screens/loans' },
    { by: 'screens/loans/Loan.tsx', module: '@/screens/claims' },
    { by: 'screens/claims/Claim.tsx', module: '@/screens/pay' },
  ];
  expect(findTrespasses(circle)).toEqual([
    'A circle of features; move what they share to a feature of its own: src/screens/pay/PaySlip.tsx imports "@/screens/loans", ' +
      'src/screens/loans/Loan.tsx imports "@/screens/claims", src/screens/claims/Claim.tsx imports "@/screens/pay"',
  ]);
  expect(findTrespasses(circle.slice(1))).toEqual([]);
});
