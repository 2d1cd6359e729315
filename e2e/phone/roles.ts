import { isField, isImage, type View } from './views';

/** React Native's older names of roles, and views that have one by nature. */
const rolesOf: Record<string, string> = { header: 'heading', image: 'img', search: 'searchbox' };

export function roleOf(view: View) {
  const { role, accessibilityRole = '' } = view.props;
  if (role) return role;
  if (accessibilityRole && accessibilityRole !== 'none')
    return rolesOf[accessibilityRole] ?? accessibilityRole;
  if (isField(view)) return 'textbox';
  return isImage(view) && view.props.accessibilityLabel ? 'img' : undefined;
}
