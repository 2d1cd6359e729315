interface KeyPress {
  key: string;
  preventDefault(): void;
}

/** What a control does on certain keys of a keyboard; spread it into the control. */
export const onKeys = (actions: Record<string, (() => void) | undefined>) => ({
  onKeyDown(press: KeyPress) {
    const action = actions[press.key];
    if (!action) return;
    press.preventDefault();
    action();
  },
});
