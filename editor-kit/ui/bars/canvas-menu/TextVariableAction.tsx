/*
 * Offers the design's variables in a list and types the chosen one into the text as a placeholder.
 * The names are read from the engine on each render, and the choice goes in as keyboard input, so
 * the engine treats it like typed characters.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Select } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { CanvasAction, followsDesign } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'

/** Puts one of the design's variables into the text in work, where the cursor stands. */
export const TextVariableAction = followsDesign(function TextVariableAction({ engine }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const names = engine.variable.findAll()
  // A design without variables gets no button, as the list would be empty.
  if (names.length === 0 || !feature.isEnabled('zv.zelvan.text.edit')) return null
  const description = t('input.insertVariable')
  // The first function draws the button that opens the list, the second draws the options. A
  // variable without a translation is listed under its own name.
  return (
    <Select
      placement="bottom-start"
      closeOnWheel
      keyShortcutTrigger={['ctrl+shift+l', 'meta+shift+l']}
      keyShortcutTriggerOptions={{ preventDefault: true }}
    >
      {(trigger) => (
        <CanvasAction {...trigger} name="insert-variable" icon="@zelvan/Text" aria-label={description}>
          {description}
        </CanvasAction>
      )}
      {() => (
        <Select.Options value={undefined} onChange={(name) => type(engine, `{{${name}}}`)}>
          {names.map((name) => (
            <Select.Option key={name} value={name} data-cy={name}>
              {t([`variables.${name}.label` as TranslationKey], { defaultValue: name })}
            </Select.Option>
          ))}
        </Select.Options>
      )}
    </Select>
  )
})

/** As the keyboard would: the cursor stands behind it, and what was selected gives way. */
function type({ _legacyApi: internal }: TrelvoEngine, characters: string): void {
  // The whole placeholder travels as the characters of a single key event: choosing `city` types
  // `{{city}}`. No modifier is held, so it can't be taken for a shortcut.
  void internal.execute('ozm/inputs/keyboardkey', {
    key: 0,
    characters,
    shiftIsHeld: false,
    commandIsHeld: false,
    optionIsHeld: false,
    timestamp: Date.now(),
  })
}
