/** Attaches parts to a component, such as `Form.Item` to `Form`. */
export const attachPropertiesToComponent = <Component extends object, Parts extends object>(
  component: Component,
  parts: Parts,
): Component & Parts => Object.assign(component, parts);
