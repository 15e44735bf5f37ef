import { useStableCallback } from 'basics/react'
import { EditorContext } from 'editor-kit/ui/editor-context'
import { useContext, useLayoutEffect } from 'react'
import { publicThemeElement } from '../theme/readTheme'
import { registerShortcuts, type Shortcut, type ShortcutEntry, shortcutKeyList } from './shortcutRegistry'

/**
 * Declares the keys that a part answers while it is mounted. Conditions and actions always follow its latest render; where two
 * parts declare the same key, the one that registered first is asked first.
 */
export function useKeyboardShortcuts(declared: Shortcut | readonly Shortcut[] | null | undefined) {
  const context = useContext(EditorContext)
  const trelvo = context?.trelvo
  const container = context?.container
  const shortcuts = declared ? [declared].flat() : []
  const signature = shortcuts.map((shortcut) => shortcutKeyList(shortcut).join('->')).join('|')
  const latest = useStableCallback((position: number): Shortcut | undefined => shortcuts[position])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only other keys are registered anew; what they do is asked for when they are pressed.
  useLayoutEffect(() => {
    if (!trelvo) return
    const editor = publicThemeElement(container)
    return registerShortcuts(
      shortcuts.map(
        ({ keys, description, category, isLast }, position): ShortcutEntry => ({
          trelvo,
          editor,
          shortcut: {
            keys,
            description,
            category,
            isLast,
            when: (given) => latest(position)?.when?.(given) ?? true,
            run: (given) => {
              const run = latest(position)?.run
              return typeof run === 'string' ? given.trelvo.actions.run(run) : run?.(given)
            },
          },
        }),
      ),
    )
  }, [trelvo, container, signature])
}
