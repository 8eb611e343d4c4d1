/*
 * Checks the grouping and the order of the sections with one mixed list.
 */
import { groupByInitial } from './groupByInitial';

test('groups names by their initial, and Chinese names by their pinyin', async () => {
  const people = ['张三', '李四', '王五', '刘一', 'alice', '123', ''].map((name) => ({ name }));
  // The empty name and the record without the field must not create a section.
  const sections = await groupByInitial([...people, {} as { name: string }], 'name');
  expect(sections.map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['1', '123'],
    ['A', 'alice'],
    ['L', '李四', '刘一'],
    ['W', '王五'],
    ['Z', '张三'],
  ]);
});
