import { type KeyboardEvent, type SyntheticEvent, useRef, useState } from 'react'

interface Properties {
  readonly name: string
  readonly onRename: (name: string) => void
  readonly onEnd: () => void
}

const longestName = 60

const stop = (event: SyntheticEvent) => event.stopPropagation()

/** The field in which a tab is renamed, in place of its label. What happens in it never reaches the tab. */
export function TabNameField({ name, onRename, onEnd }: Properties) {
  const [text, setText] = useState(name)
  // The field also loses the focus by going away.
  const ended = useRef(false)
  const end = (keeps: boolean) => {
    if (ended.current) return
    ended.current = true
    onEnd()
    const next = text.trim()
    if (keeps && next !== name) onRename(next)
  }
  const handleKey = (event: KeyboardEvent) => {
    stop(event)
    if (event.nativeEvent.isComposing || (event.key !== 'Enter' && event.key !== 'Escape')) return
    event.preventDefault()
    end(event.key === 'Enter')
  }
  return (
    <input
      className="tab-rename"
      aria-label="Tab name"
      maxLength={longestName}
      // biome-ignore lint/a11y/noAutofocus: the person has just asked to type here
      autoFocus
      value={text}
      onFocus={({ target }) => target.select()}
      onChange={({ target }) => setText(target.value)}
      onBlur={() => end(true)}
      onKeyDown={handleKey}
      onClick={stop}
      onDoubleClick={stop}
      onAuxClick={stop}
      onContextMenu={stop}
    />
  )
}
