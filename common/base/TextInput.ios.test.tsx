import { render, screen } from '@testing-library/react-native';

import { TextInput } from './TextInput';

jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

type SendEvent = (view: object | null, event: string, nativeEvent: object) => void;

/** Returns the function that a phone calls to report touches and typing to React Native. */
function captureEventHandler() {
  let sendEvent: SendEvent;
  const { nativeFabricUIManager } = globalThis as unknown as { nativeFabricUIManager: object };
  Object.assign(nativeFabricUIManager, { registerEventHandler: (listener: SendEvent) => (sendEvent = listener) });
  jest.isolateModules(() => jest.requireActual('react-native/Libraries/Renderer/shims/ReactFabric'));
  return sendEvent!;
}

function createView(currentProps: object) {
  const view = { stateNode: { canonical: { currentProps, internalInstanceHandle: {} } } };
  view.stateNode.canonical.internalInstanceHandle = view;
  return view;
}

const touchEvent = { changedTouches: [{ identifier: 0, timestamp: 1 }], touches: [] };

test.each<[string, (sendEvent: SendEvent, view: object) => void]>([
  [
    // If two fingers leave the screen together, React Native may count one of them as still down. Typing would then
    // make the next tap do nothing, which `removeTouchClaim` in babel.config.js prevents.
    'the phone has reported only one of two lifted fingers',
    (sendEvent, view) => {
      sendEvent(view, 'topTouchStart', touchEvent);
      sendEvent(view, 'topTouchStart', touchEvent);
      sendEvent(view, 'topTouchEnd', touchEvent);
      render(<TextInput accessibilityLabel="备注" />);
      sendEvent(createView(screen.getByLabelText('备注').props), 'topSelectionChange', {});
    },
  ],
  [
    'a view was removed under the finger',
    (sendEvent, view) => {
      sendEvent(view, 'topTouchStart', touchEvent);
      sendEvent(null, 'topTouchEnd', touchEvent);
    },
  ],
])('a tap still works after %s', (_, causeProblem) => {
  const sendEvent = captureEventHandler();
  const onPress = jest.fn();
  const onStartShouldSetResponder = () => true;
  causeProblem(sendEvent, createView({ onStartShouldSetResponder }));
  const button = createView({ onStartShouldSetResponder, onResponderRelease: onPress });
  sendEvent(button, 'topTouchStart', touchEvent);
  sendEvent(button, 'topTouchEnd', touchEvent);
  expect(onPress).toHaveBeenCalledTimes(1);
});
