import type { Rule, Values } from '#core/forms/rules'
import { rowsOf } from '#core/services/rowsOf'
import type { Component } from '#framework/Component'
import { callHandler } from '#framework/handler'
import type { Row } from '#framework/Row'
import { memberOf } from '#framework/state'
import { zv_label } from '#widgets/content/label'
import { zv_checkbox, zv_select } from '#widgets/fields/choice'
import { zv_datepicker } from '#widgets/fields/date'
import { zv_number } from '#widgets/fields/number'
import { zv_radio } from '#widgets/fields/radio'
import { zv_textupper } from '#widgets/fields/text'
import { zv_fieldset } from '#widgets/layout/fieldset'
import { rangeText } from './rangeText'
import './formcomponent.css'

/** A field of a form that a service or a data file describes. */
export interface FormFieldDefinition {
  /** The field's name, and the name of its value in the screen's model. */
  id: string
  /** One of the kinds below, in small or in capital letters. */
  fieldType: string
  questionText?: string
  /** Texts, or rows whose members each kind of field names in its own way. */
  possibleValues?: readonly (string | Row)[] | null
  answer?: unknown
  /** "true" hides a list. */
  hidden?: string
  validation?: {
    required?: { errorMessage?: string }
    range?: { minValue?: string; maxValue?: string }
    regex?: { format?: string; errorMessage?: string }
  }
}

/** Makes a field. It can be bound to a value of `model`, the state of the screen. */
type Builder = (field: FormFieldDefinition, model?: Values) => Component

/** A function for each kind of field. */
const builders = {
  createCombobox(field, model = {}) {
    const { id } = field
    const valueField = `${id}Value`
    const rows = ascending(choices(field), id)
    return zv_select({
      ...common(field),
      hidden: field.hidden === 'true',
      rows,
      displayField: `${id}Display`,
      valueField,
      bind: {
        value: {
          get: () => String(model[id] ?? ''),
          // As the chosen row has it.
          set(value: unknown) {
            model[id] = rows.find(row => String(row[valueField]) === value)?.[valueField] ?? ''
          },
        },
      },
      onSelect: tellChoice,
    })
  },

  createTextField: field =>
    zv_textupper({
      ...common(field),
      value: String(field.answer ?? ''),
      cls: isWide(field.id) ? 'wide' : '',
      onBlur: text => callHandler('onFieldBlur', text, text),
    }),

  createNumberField: (field, model = {}) =>
    zv_number({
      ...common(field),
      bind: {
        value: {
          ...memberOf(model, field.id),
          // The answer counts until the screen's model has one: none at all is an answer, too.
          get: () => numberIn(model[field.id] === undefined ? field.answer : model[field.id]),
        },
      },
      onBlur: number => callHandler('onFieldBlur', number, number),
    }),

  createDisplayField: ({ questionText = '' }) => zv_label({ text: questionText }),

  createRadioGroup(field, model = {}) {
    const [first] = field.possibleValues ?? []
    if (typeof first === 'string')
      return zv_radio({
        ...common(field),
        buttonName: `Id${field.id}`,
        rows: field.possibleValues?.map(value => ({ text: value, value })),
        value: String(field.answer ?? ''),
        onChange: (_, radio) => callHandler('onCheck', radio, radio),
      })
    const rows = choices(field)
    // Each choice has a value of its own in the screen's model, such as "smokerYes": whether it is chosen.
    const nameOf = ({ boxLabel }: Row) => `${field.id}${boxLabel}`
    return zv_radio({
      ...common(field),
      rows,
      displayField: 'boxLabel',
      valueField: 'inputValue',
      bind: {
        value: {
          get: () => String(rows.find(row => model[nameOf(row)])?.inputValue ?? ''),
          set(value: unknown) {
            for (const row of rows) model[nameOf(row)] = String(row.inputValue) === value
          },
        },
      },
      onSelect: tellChoice,
    })
  },

  createDateField(field) {
    let last = String(field.answer ?? '')
    return zv_datepicker({
      ...common(field),
      value: last,
      onChange(value, date) {
        callHandler('onDateChange', date, date, value, last)
        last = value
      },
    })
  },

  createCheckBoxField: (field, model = {}) =>
    zv_fieldset({
      label: field.questionText,
      items: choices(field).map(({ label, itemName }) =>
        zv_checkbox({
          name: String(itemName),
          label: String(label),
          // The boxes of all such fields stand for one value.
          bind: { value: { ...memberOf(model, 'isChecked'), get: () => !!model.isChecked } },
        }),
      ),
    }),

  createCheckBox: field =>
    zv_checkbox({
      ...common(field),
      value: !!field.answer,
      onChange: (_, box) => callHandler('onCheck', box, box),
    }),
} satisfies Record<string, Builder>

const kinds: Record<string, Builder> = {
  dropdown: builders.createCombobox,
  text: builders.createTextField,
  number: builders.createNumberField,
  'display field': builders.createDisplayField,
  radio: builders.createRadioGroup,
  date: builders.createDateField,
  checkboxfield: builders.createCheckBoxField,
  checkbox: builders.createCheckBox,
}

/**
 * Makes the fields of described forms. What the user does reaches the screen that holds the form through its
 * operations `onFieldBlur`, `onCheck` and `onDateChange`, as far as it has them.
 */
export const formcomponent = {
  ...builders,

  /** The widget for a description; nothing for a kind that isn't known. */
  createFormComponentConfig: (field: FormFieldDefinition, model?: Values): Component | undefined =>
    kinds[String(field.fieldType).toLowerCase()]?.(field, model),
}

const common = ({ id, questionText, validation }: FormFieldDefinition) => ({
  name: id,
  label: questionText,
  required: !!validation?.required?.errorMessage,
})

const tellChoice = (_: Row, field: Component) => callHandler('onCheck', field, field)

const choices = ({ possibleValues }: FormFieldDefinition): Row[] => rowsOf(possibleValues as Row[])

/** Rows without the member stay in their order. */
function ascending(rows: Row[], member: string): Row[] {
  const key = (row: Row) => row[member] as string
  return rows.sort((a, b) => (key(a) < key(b) ? -1 : key(a) > key(b) ? 1 : 0))
}

function numberIn(value: unknown): number | null {
  const text = String(value ?? '').trim()
  return text && !Number.isNaN(Number(text)) ? Number(text) : null
}

/** These questions ask for an account in the user's own words. */
const isWide = (id: string): boolean => Number.parseInt(id, 10) >= 478 && Number.parseInt(id, 10) <= 489

/** What a field's answer must fulfil. */
export function rulesOf({ fieldType, validation }: FormFieldDefinition): Rule[] {
  const kind = String(fieldType).toLowerCase()
  const { required, range, regex } = (kind !== 'display field' && validation) || {}
  const rules: Rule[] = []
  if (required?.errorMessage) rules.push({ type: 'presence', message: required.errorMessage })
  if (kind === 'number' && (range?.minValue || range?.maxValue)) {
    const bounds = { min: Number(range.minValue || -Infinity), max: Number(range.maxValue || Infinity) }
    rules.push({ type: 'range', ...bounds, bothMessage: rangeText(bounds) })
  }
  if (regex?.errorMessage)
    rules.push({ type: 'format', message: regex.errorMessage, matcher: pattern(regex.format) })
  return rules
}

/** Reads a pattern, which may be written between slashes with flags behind them. One that can't be read takes all. */
function pattern(format = ''): RegExp | undefined {
  const [, source = format, flags = ''] = /^\/(.*)\/([a-z]*)$/s.exec(format) ?? []
  try {
    return new RegExp(source, flags.replace(/[gy]/g, ''))
  } catch {
    return undefined
  }
}
