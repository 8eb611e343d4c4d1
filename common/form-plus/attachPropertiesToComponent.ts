/** Hangs the parts of a widget on it, as `Form.Item`. */
export const attachPropertiesToComponent = <Component extends object, Parts extends object>(
  component: Component,
  parts: Parts,
): Component & Parts => Object.assign(component, parts);
