/** What any screen can open through the store: drawn above the tabs, each shows itself when it is asked for. */
export function Overlays() {
  return null;
}
