/** A form that began with `before`, about something that others have changed to `present`: what was entered stays. */
export function enteredOver<Values extends object>(
  form: Values,
  before: Partial<Values>,
  present: Partial<Values>,
): Values {
  const news = Object.entries(present).filter(
    ([field]) => Reflect.get(form, field) === Reflect.get(before, field),
  );
  return { ...form, ...Object.fromEntries(news) };
}
