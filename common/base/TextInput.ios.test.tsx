import { render, screen } from '@testing-library/react-native';

import { TextInput } from './TextInput';

jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

type Tell = (view: object | null, event: string, native: object) => void;

/** Returns the function that a phone calls to report touches and typing to React Native. */
function connect() {
  let tell: Tell;
  const { nativeFabricUIManager } = globalThis as unknown as { nativeFabricUIManager: object };
  Object.assign(nativeFabricUIManager, { registerEventHandler: (listener: Tell) => (tell = listener) });
  jest.isolateModules(() => jest.requireActual('react-native/Libraries/Renderer/shims/ReactFabric'));
  return tell!;
}

function viewWith(currentProps: object) {
  const view = { stateNode: { canonical: { currentProps, internalInstanceHandle: {} } } };
  view.stateNode.canonical.internalInstanceHandle = view;
  return view;
}

const touch = { changedTouches: [{ identifier: 0, timestamp: 1 }], touches: [] };

test.each<[string, (tell: Tell, picture: object) => void]>([
  [
    // If two fingers leave the screen together, React Native may count one of them as still down. Typing would then
    // make the next tap do nothing, which `withoutClaim` in babel.config.js prevents.
    'the phone has reported only one of two lifted fingers',
    (tell, picture) => {
      tell(picture, 'topTouchStart', touch);
      tell(picture, 'topTouchStart', touch);
      tell(picture, 'topTouchEnd', touch);
      render(<TextInput accessibilityLabel="备注" />);
      tell(viewWith(screen.getByLabelText('备注').props), 'topSelectionChange', {});
    },
  ],
  [
    'a view was removed under the finger',
    (tell, picture) => {
      tell(picture, 'topTouchStart', touch);
      tell(null, 'topTouchEnd', touch);
    },
  ],
])('a tap still works after %s', (_, before) => {
  const tell = connect();
  const press = jest.fn();
  const onStartShouldSetResponder = () => true;
  before(tell, viewWith({ onStartShouldSetResponder }));
  const key = viewWith({ onStartShouldSetResponder, onResponderRelease: press });
  tell(key, 'topTouchStart', touch);
  tell(key, 'topTouchEnd', touch);
  expect(press).toHaveBeenCalledTimes(1);
});
