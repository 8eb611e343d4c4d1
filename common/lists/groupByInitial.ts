export type LetterSection<Row> = { title: string; data: Row[] };

/**
 * Groups records by the initial of a name. Chinese characters are grouped by the first letter of their pinyin. Records
 * without a name are left out.
 */
export async function groupByInitial<Row extends object>(
  rows: readonly Row[],
  field: string,
): Promise<LetterSection<Row>[]> {
  // Load the package only when it is needed, because its pinyin dictionary is far larger than any widget.
  const { pinyin } = await import('pinyin-pro');
  const sections = new Map<string, Row[]>();
  for (const row of rows) {
    const firstCharacter = [...String((row as Record<string, unknown>)[field] ?? '')][0];
    if (!firstCharacter) continue;
    const initial = pinyin(firstCharacter, { pattern: 'first', toneType: 'none' }).toUpperCase();
    sections.set(initial, [...(sections.get(initial) ?? []), row]);
  }
  return [...sections].map(([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}
