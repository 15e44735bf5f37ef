/*
 * Edits the dash pattern of a stroke as text. Each text that parses is written to the stroke at
 * once, within one edit that commit ends on blur. While typed is set the field shows it as
 * entered; otherwise it shows the pattern from the design.
 */
import {
  Field,
  isFocusInside,
  PlainInput,
  SectionRow,
  Tooltip,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  selectionControl,
  useBlockEdit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type FormEvent, useRef, useState } from 'react'
import { formatDashArray, parseDashArray } from './dashArray'
import { strokeSubject } from './selectedWithStroke'

/**
 * Input without data passes. A text is refused whole if one of its characters is not a digit,
 * point, comma or white space.
 */
const refuseOtherCharacters = (event: FormEvent<HTMLInputElement>) => {
  const { data } = event.nativeEvent as InputEvent
  if (data && /[^\d.,\s]/.test(data)) event.preventDefault()
}

/** The lengths of dashes and gaps. The stroke follows while one types; leaving the field makes the undo step. */
export const StrokeDashArrayInput = selectionControl<BlockSubject>({
  ...strokeSubject,
  Control: followsDesign<BlockSubject & ControlProps>(function StrokeDashArrayRow({ engine, block, isDisabled }) {
    const t = useTranslate()
    const input = useRef<HTMLInputElement>(null)
    const [typed, setTyped] = useState<string>()
    // The pattern from when the field got the focus, for commit to put back.
    const before = useRef<readonly number[]>(undefined)
    const { block: api } = engine
    const shown = formatDashArray(api.getStrokeDashArray(block))
    const edit = useBlockEdit(engine, block, 'action.strokeDashArray.change', () => ({
      'stroke/dashArray': formatDashArray(api.getStrokeDashArray(block)),
    }))

    // Text that does not parse yet stays in the field while the stroke keeps the last pattern that
    // did.
    const write = (text: string) => {
      setTyped(text)
      const pattern = parseDashArray(text)
      if (pattern) edit.write(() => api.setStrokeDashArray(block, pattern))
    }
    const commit = () => {
      const pattern = typed === undefined ? undefined : parseDashArray(typed)
      const old = before.current
      // Arrays compare by identity, so the formatted texts are compared instead.
      const isKept = !pattern || (old && formatDashArray(pattern) === formatDashArray(old))
      // Unreadable or unchanged text brings back the old pattern, as typing may have written
      // others in between. This must come before edit.end to belong to the same edit.
      if (typed !== undefined && isKept && old) edit.write(() => api.setStrokeDashArray(block, [...old]))
      edit.end()
      before.current = undefined
      // From here on the field shows the design's pattern again.
      setTyped(undefined)
    }
    const leave = { when: () => isFocusInside(input), run: () => input.current?.blur() }
    useKeyboardShortcuts([
      { keys: 'Enter', description: 'Commit the dash-array input and blur it', ...leave },
      { keys: 'Escape', description: 'Cancel the dash-array input and blur it', ...leave },
    ])
    return (
      <SectionRow>
        <Field name="strokeDashArray" label={t('property.strokeDashArray')} isDisabled={isDisabled}>
          <Tooltip label={t('property.strokeDashArray.description')} paused={typed !== undefined}>
            <Field.Control>
              <PlainInput
                ref={input}
                value={typed ?? shown}
                showValueWhileFocused
                placeholder={t('property.strokeDashArray.placeholder')}
                disabled={isDisabled}
                onBeforeInput={refuseOtherCharacters}
                onChange={(event) => write(event.target.value)}
                onFocus={() => {
                  before.current = api.getStrokeDashArray(block)
                }}
                onBlur={commit}
              />
            </Field.Control>
          </Tooltip>
        </Field>
      </SectionRow>
    )
  }),
})
