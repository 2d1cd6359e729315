/*
 * Joins the types of the creator modules into one. `import type` is erased on compiling, so using
 * `UnsentCreators` loads none of them at run time.
 */
import type * as checkIns from './checkIns';
import type * as claims from './claims';
import type * as dialogs from './dialogs';
import type * as employees from './employees';
import type * as facts from './facts';
import type * as requests from './requests';
import type * as roster from './roster';
import type * as signIns from './signIns';

export type UnsentCreators = typeof checkIns &
  typeof claims &
  typeof dialogs &
  typeof employees &
  typeof facts &
  typeof requests &
  typeof roster &
  typeof signIns;
