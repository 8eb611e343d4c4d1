/*
 * Renders pictures and kit icons to a DOM and checks the SVG, size and colour of each. A drawn
 * picture is found by its test ID, which equals its name, and a file by its label, as it has no
 * test ID. Nothing waits, so the drawings must be available by the time `render` returns.
 */
import { render, screen } from '@testing-library/react';

import { Icon, QvorIcon } from '@/ui-kit';

import { iconAssets, imageAssets, Picture } from '.';

/**
 * Throws if no box has the name, but gives null for a box without a drawing.
 */
const findSvg = (name: string) => screen.getByTestId(name).querySelector('svg');
/**
 * Takes the first filled element, so for an icon with a background shape this is the background,
 * not the glyph.
 */
const fillOf = (name: string) => findSvg(name)?.querySelector('[fill]')?.getAttribute('fill');

test("draws the app's own pictures from both `imageAssets` and `iconAssets`, and shows files by their URL", () => {
  render(
    <>
      <Picture source={imageAssets.empty01} width={120} />
      <Picture source={iconAssets.iconBellBlack} color="#2A64F4" />
      <Picture source={{ uri: 'https://files.example/7.png' }} accessibilityLabel="行驶证" />
    </>,
  );
  expect(findSvg('empty01')?.querySelectorAll('path').length).toBeGreaterThan(3);
  expect(screen.getByTestId('empty01').style.width).toBe('120px');
  expect(fillOf('iconBellBlack')).toBe('#2A64F4');
  expect(screen.getByLabelText('行驶证').innerHTML).toContain('https://files.example/7.png');
});

// Browsers before Chromium 88 don't support `aspectRatio`.
test.each([{ width: 335 }, { height: 130 }])('derives the missing dimension if only one is given: %j', (dimension) => {
  // Both cases must end at 335 by 130, so the drawing's own size needs that ratio.
  render(<Picture name="trackOnMap" {...dimension} />);
  const { width, height } = screen.getByTestId('trackOnMap').style;
  expect([width, height]).toEqual(['335px', '130px']);
});

test("the kit's icons accept a size in design pixels or by name, and have their own colour by default", () => {
  render(
    <>
      <Icon name="qvor-icon-check-fill" size={36} />
      <Icon name="base-icon-x" size="xxs" color="#FF4026" />
      <QvorIcon name="qvor-icon-Statistics" />
      <QvorIcon name="qvor-icon-statistics" />
    </>,
  );
  expect(fillOf('qvor-icon-check-fill')).toBe('#10B809');
  expect(fillOf('base-icon-x')).toBe('#FF4026');
  expect(screen.getByTestId('base-icon-x').style.width).toBe('15px');
  // Names are case-sensitive: the capital S leaves no box at all.
  expect(screen.queryByTestId('qvor-icon-Statistics')).toBeNull();
  expect(screen.getByTestId('qvor-icon-statistics').style.width).toBe('44px');
});
