/*
 * Shows the text fields in their various states, each around a small owner that keeps the text in
 * React state. What is typed and confirmed is therefore really stored, and the clear button reacts
 * to it.
 */
import { type CSSProperties, useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { Button } from '../button'
import { Field } from '../field'
import { Icon } from '../icon'
import { SectionRow } from '../section'
import { TextAreaField, TextField, type TextFieldProps } from '.'

const wide: CSSProperties = { width: 190 }

/**
 * The given value is only the starting text. The other props come after the defaults, while
 * inputProps are merged: the placeholder state adds "Untitled" and still keeps the label "Title".
 */
function Stored({ value: first = 'Spring sale', ...props }: Partial<TextFieldProps>) {
  const [value, setValue] = useState(first)
  return (
    <div style={wide}>
      <TextField
        name="title"
        value={value}
        onWrite={setValue}
        {...props}
        inputProps={{ 'aria-label': 'Title', ...props.inputProps }}
      />
    </div>
  )
}

/**
 * The starting text has a line break, so that the area shows more than one line.
 */
function Notes({ isDisabled }: { isDisabled?: boolean }) {
  const [value, setValue] = useState('Two lines\nof a caption')
  return (
    <div style={wide}>
      <TextAreaField value={value} onWrite={setValue} isDisabled={isDisabled} inputProps={{ 'aria-label': 'Notes' }} />
    </div>
  )
}

/**
 * The keys name the states; satisfies checks the shape without widening the object's own type.
 */
export default {
  part: 'TextField',
  states: {
    text: <Stored />,
    placeholder: <Stored value="" inputProps={{ placeholder: 'Untitled' }} />,
    disabled: <Stored isDisabled />,
    'to be cleared': <Stored clearLabel="Clear" />,
    'with icon and label': <Stored value="1080" leadingIcon={<Icon icon="@zelvan/Text" />} innerLabel="px" />,
    'with actions': (
      <Stored
        clearLabel="Clear"
        trailingActions={<Button variant="plain" icon="@zelvan/Adjustments" aria-label="Filter" />}
      />
    ),
    'in a row': (
      <div style={{ width: 256 }}>
        <Field.Root name="title">
          <SectionRow>
            <Field.Label>Title</Field.Label>
            <Stored />
          </SectionRow>
        </Field.Root>
      </div>
    ),
    lines: <Notes />,
    'lines, disabled': <Notes isDisabled />,
  },
} satisfies Specimens
