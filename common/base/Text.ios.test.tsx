/*
 * Checks which children make `Text` choose middle truncation on iOS.
 */
import { render, screen } from '@testing-library/react-native';

import { Text } from './Text';

test('truncates the name of a sole trader in the middle, and any other text at the end', () => {
  const getEllipsizeMode = (text: string | (string | null)[]) => {
    render(<Text numberOfLines={1}>{text}</Text>);
    return screen.getByText([text].flat().join('')).props.ellipsizeMode as unknown;
  };
  const traderName = '济南市历城区顺达货物运输服务部（个体工商户）';
  // Array children are joined before the check, and null adds nothing. In the last text the suffix
  // is followed by "的车辆", so it doesn't count.
  const modes = [traderName, ['承运方：', traderName], [traderName, null], `${traderName}的车辆`].map(getEllipsizeMode);
  expect(modes).toEqual(['middle', 'middle', 'middle', undefined]);
});
