import type { ActionOf, ActionType, StoreAction } from './actions';

/** What each action changes in a part of the state; an action that is not named changes nothing. */
export type Patches<Part> = {
  [Type in ActionType]?: (action: ActionOf<Type>, part: Part) => Partial<Part>;
};

function patchOf<Part, Type extends ActionType>(
  patches: Patches<Part>,
  type: Type,
  action: ActionOf<Type>,
  part: Part,
) {
  return patches[type]?.(action, part);
}

/** Folds an action into a state that holds the part. */
export function applyPatches<Part extends object, State extends Part>(
  patches: Patches<Part>,
  state: State,
  action: StoreAction,
): State {
  const patch = patchOf(patches, action.type, action, state);
  return patch ? { ...state, ...patch } : state;
}

/** Several tables, applied one after the other. What only the signed-in application changes is added with it, as a whole. */
export function patchTables<State extends object>(first: Patches<State>[]) {
  let added: Patches<State>[] = [];
  return {
    add(patches: Patches<State>[]) {
      added = patches;
    },
    apply: (state: State, action: StoreAction) =>
      [...first, ...added].reduce((next, patches) => applyPatches(patches, next, action), state),
  };
}
