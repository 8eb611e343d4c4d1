/*
 * Checks how two version strings are ordered, and when a signed agreement counts as changed.
 */
import { compareDealVersion, versionStringCompare } from './agreementUtils';

// A missing part counts as 0, so "1.2" equals "1.2.0". The character code of "x" is 120, which
// lies between 100 and 200.
test.each([
  ['1.2', '1.10', -1],
  ['1.2', '1.2.0', 0],
  ['2', '1.9', 1],
  ['', '', 0],
  ['1.b', '1.a', 1],
  ['1.x', '1.200', -1],
  ['1.x', '1.100', 1],
])('comparing version %p with %p returns %p', (a, b, expected) => expect(versionStringCompare(a, b)).toBe(expected));

// The current version is "1", so a signed "1.0" is no change. Versions of other agreements are
// ignored.
test.each([
  ['the current version', [{ dealCode: 'privacy', versionNum: '1.0' }], false],
  ['an older version', [{ dealCode: 'privacy', versionNum: '0.9' }], true],
  ['a newer version', [{ dealCode: 'privacy', versionNum: '1.1' }], true],
  ['only another agreement', [{ dealCode: 'register', versionNum: '0.9' }], false],
  ['no agreement', [], false],
])('checks whether an agreement has changed: the user signed %s', (_, acceptedAgreements, hasChanged) => {
  const onResult = jest.fn();
  compareDealVersion(acceptedAgreements, [{ code: 'privacy', versionNum: '1' }], onResult);
  expect(onResult).toHaveBeenCalledWith(hasChanged);
});
