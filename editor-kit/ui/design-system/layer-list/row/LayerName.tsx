import { useDrawnElement } from 'basics/react'
import { memo, useLayoutEffect, useRef } from 'react'
import { PlainInput } from '../../plain-input'
import { Tooltip } from '../../tooltip'
import styles from '../LayerList.module.css'
import { type LayerAppearance, layerDisplayName } from '../rows/LayerRowNode'

type Names = Pick<LayerAppearance, 'label' | 'typeLabel' | 'title'>

/** A row's name, with a tooltip while not all of it fits. */
export const LayerName = memo(function LayerName({
  text,
  onStartRename,
}: {
  readonly text: string
  readonly onStartRename?: () => void
}) {
  const name = useRef<HTMLSpanElement>(null)
  return (
    <Tooltip label={text} cutText={name}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the row answers keys for it. */}
      <span ref={name} className={styles.name} onDoubleClick={onStartRename}>
        {text}
      </span>
    </Tooltip>
  )
})

/** How a rename ended: the keyboard's person stays with the row. */
export type RenameOrigin = 'keyboard' | 'blur'

interface InputProps {
  readonly names: Names
  /** Each letter, so that the owner knows the name before it is done. */
  readonly onWrite?: (text: string) => void
  readonly onCommit: (text: string, origin: RenameOrigin) => void
  readonly onCancel: () => void
}

export function LayerNameInput({ names, onWrite, onCommit, onCancel }: InputProps) {
  const input = useDrawnElement<HTMLInputElement>()
  const hasEnded = useRef(false)
  const nameBefore = useRef(names.label)
  useLayoutEffect(() => {
    input.current.focus({ preventScroll: true })
    input.current.select()
  }, [])

  const endOnce = (end: () => void) => {
    if (hasEnded.current) return
    hasEnded.current = true
    onWrite?.(nameBefore.current)
    end()
  }
  const commit = (origin: RenameOrigin) => endOnce(() => onCommit(input.current.value.trim(), origin))
  const stay = (event: React.SyntheticEvent) => event.stopPropagation()
  return (
    <PlainInput
      ref={input}
      value={names.label}
      placeholder={names.typeLabel}
      aria-label={layerDisplayName(names)}
      spellCheck={false}
      className={styles.nameInput}
      onPointerDown={stay}
      onClick={stay}
      onDoubleClick={stay}
      onChange={({ target }) => onWrite?.(target.value)}
      onKeyDown={(event) => {
        event.stopPropagation()
        // An input method may use the same keys for the word that it composes.
        if (event.nativeEvent.isComposing) return
        if (event.key === 'Enter') commit('keyboard')
        else if (event.key === 'Escape') endOnce(onCancel)
      }}
      onBlur={() => {
        // The person who looks into another window comes back to the name as it was.
        if (document.hasFocus()) commit('blur')
      }}
    />
  )
}
