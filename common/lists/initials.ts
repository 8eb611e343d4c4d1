export type Section<Row> = { title: string; data: Row[] };

/**
 * Groups records by the initial of a name. Chinese characters are grouped by the first letter of their pinyin. Records
 * without a name are left out.
 */
export async function sectionsOf<Row extends object>(rows: readonly Row[], field: string): Promise<Section<Row>[]> {
  // Loaded on demand, because the pinyin dictionary is far larger than the rest of the app's widgets.
  const { pinyin } = await import('pinyin-pro');
  const sections = new Map<string, Row[]>();
  for (const row of rows) {
    const first = [...String((row as Record<string, unknown>)[field] ?? '')][0];
    if (!first) continue;
    const initial = pinyin(first, { pattern: 'first', toneType: 'none' }).toUpperCase();
    sections.set(initial, [...(sections.get(initial) ?? []), row]);
  }
  return [...sections].map(([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}
