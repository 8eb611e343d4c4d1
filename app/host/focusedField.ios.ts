import { codegenNativeCommands, type HostInstance, TextInput } from 'react-native';

type NativeElement = HostInstance & {
  tagName: string;
  parentElement: NativeElement | null;
  scrollTop: number;
  getBoundingClientRect(): { top: number; bottom: number };
};
type Commands = { scrollTo(scrollView: NativeElement, x: number, y: number, animated: boolean): void };

const { scrollTo } = codegenNativeCommands<Commands>({ supportedCommands: ['scrollTo'] });
const margin = 12;

/**
 * Scrolls the focused field into view if it is below the visible part of the page, which is shorter while the keyboard
 * is open.
 */
export function scrollToFocusedField() {
  const field = TextInput.State.currentlyFocusedInput() as NativeElement | null;
  let scrollView = field?.parentElement;
  while (scrollView && scrollView.tagName !== 'RN:ScrollView') scrollView = scrollView.parentElement;
  if (!field || !scrollView) return;
  const hiddenHeight = field.getBoundingClientRect().bottom + margin - scrollView.getBoundingClientRect().bottom;
  if (hiddenHeight > 0) scrollTo(scrollView, 0, scrollView.scrollTop + hiddenHeight, true);
}
