/*
 * Renders a real form row around a clearable input and follows the text from the field, through
 * the row's `onChangeRule`, into the form's values.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useForm } from 'react-hook-form';

import { renderPage } from '@/test';

import { QVInput } from '../forms/QVInput';

import { Form } from '.';

test('a form row stores the typed text and shows its error message, even when the clear button empties the field', async () => {
  // Filled in when `Screen` renders, so that the test can read the form's values from outside the
  // component.
  let getValues = () => ({});
  function Screen() {
    const form = useForm({ defaultValues: { name: '' } });
    form.register('name', { required: '请输入姓名' });
    getValues = form.getValues;
    return (
      <Form form={form}>
        <Form.Item
          label="姓名"
          name="name"
          setFieldValue={(_, value, shouldValidate) => form.setValue('name', String(value), { shouldValidate })}
        >
          <QVInput clearable />
        </Form.Item>
      </Form>
    );
  }
  renderPage(Screen);
  fireEvent.change(screen.getByPlaceholderText('请输入'), { target: { value: '李建国' } });
  await waitFor(() => expect(getValues()).toEqual({ name: '李建国' }));
  expect(screen.queryByText('请输入姓名')).toBeNull();

  // The clear button exists only while there is text, so this step needs the typing above.
  // Validation is asynchronous, hence the awaited `findByText`.
  fireEvent.click(screen.getByLabelText('清空'));
  expect(await screen.findByText('请输入姓名')).toBeTruthy();
  expect(getValues()).toEqual({ name: '' });
});
