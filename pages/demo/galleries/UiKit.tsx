/*
 * Shows widgets from `ui-kit` and the form widgets from `common`, for the most part with fixed
 * props and empty handlers. The sample form is the part with behaviour: it creates a
 * react-hook-form instance, registers two required fields on it and passes it to `Form`, while the
 * form items write their values back through one shared setter.
 */
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';

import { QVInput } from '@/common';
import { Form } from '@/common/form-plus';
import { CheckBox } from '@/common/form-plus/CheckBox';
import { SelectField } from '@/common/forms/SelectField';
import { Empty, Result, SearchBar, Steps } from '@/ui-kit';

import { Case } from '../parts/Case';

/**
 * A component of its own, so the form's hook state lives here and a change in it re-renders this
 * form and not the whole gallery.
 */
function SampleForm() {
  // Both defaults are empty strings, which break the `required` rules below. In `onChange` mode
  // the rules are applied while the user edits, so the messages do not depend on a submit, which
  // this form does not have.
  const form = useForm({ defaultValues: { name: '', plate: '' }, mode: 'onChange' });
  // The fields are registered by hand and the returned props are not used, since values arrive
  // through `setValue` and not through DOM inputs. Registering again on each render is allowed and
  // does not reset a value.
  form.register('name', { required: '请输入姓名' });
  form.register('plate', { required: '请选择车辆' });
  // The casts only satisfy the typed `setValue`, because the items pass a plain string and an
  // unknown value. Nothing is checked at run time, so the `name` of an item must match a
  // registered field.
  const setFieldValue = (field: string, value: unknown, shouldValidate: boolean) =>
    form.setValue(field as 'name', value as string, { shouldValidate });
  return (
    <Form form={form} labelWidth={70}>
      <Form.Item label="姓名" name="name" setFieldValue={setFieldValue}>
        <QVInput border="none" clearable />
      </Form.Item>
      <Form.Item label="车辆" name="plate" setFieldValue={setFieldValue} onClick={() => {}} />
    </Form>
  );
}

/** Widgets from `ui-kit`, and form widgets from `common`. */
export default function UiKit() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
      <Case fullWidth title="SearchBar">
        <SearchBar placeholder="客户名称" defaultValue="云岭" showCancelButton />
      </Case>
      <Case title="Steps">
        <View style={{ padding: 16, backgroundColor: '#fff' }}>
          <Steps current={1}>
            <Steps.Step title="已提交" description="2026-12-21 09:12" />
            <Steps.Step title="审核中" description="预计一个工作日内完成，请留意消息通知" />
            <Steps.Step title="已完成" />
          </Steps>
        </View>
      </Case>
      <Case fullWidth title="Result">
        <Result status="waiting" title="审核中" message="预计一个工作日内完成" buttonText="知道了" />
      </Case>
      <Case fullWidth title="Empty">
        <Empty message="没有找到客户" />
      </Case>
      <Case fullWidth title="SelectField">
        <SelectField
          label="承运方"
          placeholder="未指定"
          required
          isErr
          errText="请选择承运方"
          selected={{}}
          onPress={() => {}}
        />
      </Case>
      <Case fullWidth title="Form">
        <SampleForm />
      </Case>
      <Case title="CheckBox" row>
        <CheckBox.Group defaultValue={['a']}>
          <CheckBox value="a" label="整车" />
          <CheckBox value="b" label="零担" />
        </CheckBox.Group>
      </Case>
    </ScrollView>
  );
}
