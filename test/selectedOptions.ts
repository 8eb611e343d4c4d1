import { Colors } from '@/app/theme';

// Tests find selected options by `aria-checked`, as screen readers do. At each click and at the end of each test, this
// file checks that exactly these options also look selected. Otherwise, a user could pay with a card that is not ticked.

const toSelector = (pictureNames: string[]) => pictureNames.map((name) => `[data-testid="${name}"]`).join();
/** The pictures that show whether an option is selected. If a test fails because of a new picture, add it here. */
const emptyMarks = toSelector(['check', 'disable', 'radioEmpty', 'iconSwitchGray']);
const ticks = toSelector([
  'checked',
  'disable-checked',
  'radioSelectedBlue',
  'iconActivationFlag',
  'iconPartlyChosenBlue',
  'iconSuccessBlueCircle',
  'iconSwitchBlue',
  'iconTickBlue',
  'iconTickCoffee',
]);

/** The colours of selected options that have no tick. The last one is for groups of vehicles. */
const selectedColors = [Colors.primary4, Colors.primary1, '#B7791F'].map((color) => {
  const { style } = document.createElement('p');
  style.color = color;
  return style.color; // in the format of `getComputedStyle`
});
function hasSelectedColor(element: Element) {
  const { color, backgroundColor } = getComputedStyle(element);
  return selectedColors.includes(color) || selectedColors.includes(backgroundColor);
}
/** Results by HTML, because `getComputedStyle` is slow in jsdom. */
const colorResults: Record<string, boolean> = {};

function looksSelected(option: Element) {
  if (option.querySelector(emptyMarks)) return false;
  if (option.querySelector(ticks)) return true;
  return (colorResults[option.outerHTML] ??= [option, ...option.querySelectorAll('*')].some(hasSelectedColor));
}

function checkOptions() {
  for (const option of document.querySelectorAll('[aria-checked]:not([aria-disabled=true])')) {
    const isSelected = option.getAttribute('aria-checked') === 'true';
    if (looksSelected(option) === isSelected) continue;
    const name = option.getAttribute('aria-label') ?? option.textContent;
    reportError(
      new Error(`"${name}" looks ${isSelected ? 'unselected' : 'selected'}, but aria-checked is ${isSelected}`),
    );
  }
}
window.addEventListener('click', checkOptions, true);
afterEach(checkOptions);
