import { onBackKey } from './backKey';

const touch = () => dispatchEvent(new Event('pointerdown'));
const press = () => dispatchEvent(new Event('popstate'));

test('the newest listener is asked first; what nobody wants leaves the page', () => {
  const leave = jest.spyOn(history, 'back').mockImplementation(() => {});
  const asked: string[] = [];
  const listen = (name: string, wants: boolean) =>
    onBackKey(() => {
      asked.push(name);
      return wants;
    });
  const stops = [listen('screen', false), listen('box', true)];

  press();
  expect(asked).toEqual([]); // nobody has touched the page yet

  touch();
  press();
  expect(asked).toEqual(['box']);
  expect(leave).not.toHaveBeenCalled();

  stops[1]();
  press();
  expect(asked).toEqual(['box', 'screen']);
  expect(leave).toHaveBeenCalledTimes(1);
  stops[0]();
});
