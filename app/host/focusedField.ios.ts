import { codegenNativeCommands, type HostInstance, TextInput } from 'react-native';

type Element = HostInstance & {
  tagName: string;
  parentElement: Element | null;
  scrollTop: number;
  getBoundingClientRect(): { top: number; bottom: number };
};
type Commands = { scrollTo(list: Element, x: number, y: number, animated: boolean): void };

const { scrollTo } = codegenNativeCommands<Commands>({ supportedCommands: ['scrollTo'] });
const margin = 12;

/**
 * Scrolls the focused field into view if it is below the visible part of the page, which is shorter while the keyboard
 * is open.
 */
export function showFocusedField() {
  const field = TextInput.State.currentlyFocusedInput() as Element | null;
  let list = field?.parentElement;
  while (list && list.tagName !== 'RN:ScrollView') list = list.parentElement;
  if (!field || !list) return;
  const hidden = field.getBoundingClientRect().bottom + margin - list.getBoundingClientRect().bottom;
  if (hidden > 0) scrollTo(list, 0, list.scrollTop + hidden, true);
}
