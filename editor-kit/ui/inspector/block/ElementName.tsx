/*
 * Provides the button that starts renaming an element and the input in which its name is typed.
 * The input leaves its text uncommitted in a ref while the person types, and hands it to `setName`
 * on Enter, on a press elsewhere or when it unmounts. Escape drops the text first, so the unmount
 * that follows has nothing to save.
 */
import {
  Button,
  ClickOutside,
  FocusTrap,
  isFocusInside,
  PlainInput,
  Tooltip,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef } from 'react'
import styles from './ElementName.module.css'

interface InspectorRenameButtonProps {
  readonly name: string
  readonly isRenaming: boolean
  readonly onRename: () => void
}

export function InspectorRenameButton({ name, isRenaming, onRename }: InspectorRenameButtonProps) {
  const label = useTranslate()('input.rename', { designElementName: name })
  return (
    <Tooltip label={label} paused={isRenaming}>
      <Button
        name="rename-design-element"
        variant="plain"
        icon="@zelvan/Rename"
        aria-label={label}
        onClick={onRename}
      />
    </Tooltip>
  )
}

interface InspectorPanelNameInputProps {
  readonly name: string
  /** What is shown while there is no name. */
  readonly fallbackName: string
  readonly labelledBy: string
  readonly setName: (name: string) => void
  readonly onClose: () => void
}

/** Escape is the input's own; a press elsewhere ends the renaming and does there what it does. */
const focusTrapOptions = { escapeDeactivates: false, allowOutsideClick: true }

/** A line in place of the title. What is typed is kept, also when the element is left for another one, unless Escape takes it back. */
export function InspectorPanelNameInput({
  name,
  fallbackName,
  labelledBy,
  setName,
  onClose,
}: InspectorPanelNameInputProps) {
  const input = useRef<HTMLInputElement>(null)
  // Undefined means nothing was typed. An empty string is a real entry and clears the name.
  const typed = useRef<string | undefined>(undefined)
  // Skips an unchanged name, so no rename is reported for it. Emptying the ref afterwards makes a
  // second call harmless, as when Enter commits and the unmount commits again.
  const commit = () => {
    if (typed.current !== undefined && typed.current !== name) setName(typed.current)
    typed.current = undefined
  }
  // The cleanup below is created once, on mount. Through this ref it reaches the newest `commit`,
  // with the current `name` and `setName`, not those of the first render.
  const latestCommit = useRef(commit)
  latestCommit.current = commit
  useEffect(() => () => latestCommit.current(), [])

  const close = (keepsText: boolean) => {
    if (keepsText) commit()
    // Has to come before `onClose`, which may unmount the input; the cleanup would otherwise save
    // the text that Escape discarded.
    typed.current = undefined
    onClose()
  }
  useKeyboardShortcuts([
    {
      keys: 'Enter',
      description: 'Commit the inline rename and close the input',
      // Leaves Enter to others unless the focus is in the input.
      when: () => isFocusInside(input),
      run: () => close(true),
    },
    {
      keys: 'Escape',
      description: 'Cancel the inline rename input and close it',
      when: () => isFocusInside(input),
      run: () => close(false),
    },
  ])
  return (
    <ClickOutside
      onClickOutside={({ target }) => {
        // Presses within the input, such as placing the caret, don't end the renaming.
        if (!input.current?.contains(target)) close(true)
      }}
    >
      <FocusTrap focusTrapOptions={focusTrapOptions}>
        <div className={styles.block}>
          <PlainInput
            ref={input}
            name="rename-design-element-input"
            data-cy="rename-design-element-input"
            aria-labelledby={labelledBy}
            value={name}
            placeholder={fallbackName || name}
            onChange={(event) => {
              typed.current = event.target.value
            }}
            onFocus={(event) => event.currentTarget.select()}
          />
        </div>
      </FocusTrap>
    </ClickOutside>
  )
}
