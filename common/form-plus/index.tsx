/*
 * Supplies two contexts to the rows of a form: react-hook-form's own, from which `FormItem` reads
 * errors without being handed the form, and `FormContext` for the label width. Without
 * `labelWidth`, the labels size themselves.
 */
import type { ReactNode } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';

import { attachPropertiesToComponent } from './attachPropertiesToComponent';
import { FormContext } from './FormContext';
import { FormItem } from './FormItem';

type FormProps<Fields extends FieldValues> = {
  form: UseFormReturn<Fields>;
  labelWidth?: number;
  children?: ReactNode;
};

const FormProviders = <Fields extends FieldValues>({ form, labelWidth, children }: FormProps<Fields>) => (
  <FormProvider {...form}>
    <FormContext value={{ labelWidth }}>{children}</FormContext>
  </FormProvider>
);

/** Provides its rows (`Form.Item`) with the values and errors of a form. */
export const Form = attachPropertiesToComponent(FormProviders, { Item: FormItem });
