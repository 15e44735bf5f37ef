/*
 * Joins the state machine of open groups to React and the engine. One actor lives as long as the
 * component, effects feed it the selection, scene changes and the motion preference, and selectors
 * read back what is open or moving. The functions it returns only send events, so the rows change
 * solely through the machine.
 */
import type { BlockId } from 'editor-kit/module'
import { ancestorGroupsOf } from 'editor-kit/ui/clips'
import { useEngineSelector, useMachineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useReducedMotion } from 'motion/react'
import { useEffect, useMemo, useState } from 'react'
import { createActor } from 'xstate'
import { openTimelineGroups } from './openTimelineGroups'

/** Opens groups by their chevrons and around what is selected, which is told once it can be seen. */
export function useOpenTimelineGroups(enabled: boolean, onSelectionRevealed: (() => void) | undefined) {
  const engine = useEditorEngine()
  // The preference may be null at first, which counts as full motion.
  const reducedMotion = useReducedMotion() ?? false
  // The initializer runs for the first render only. Later changes of the preference reach the
  // actor through the effect below.
  const [actor] = useState(() => createActor(openTimelineGroups, { input: { reducedMotion } }).start())
  const open = useMachineSelector(actor, (machine) => machine.context.open)
  const motion = useMachineSelector(actor, (machine) => machine.context.motion)
  const isRevealed = useMachineSelector(actor, (machine) => {
    const { revealing, open, motion } = machine.context
    // An empty set would pass every(), so its size is asked first. A group closed again before it
    // was seen holds the news back.
    return revealing.size > 0 && [...revealing].every((group) => open.has(group) && motion.get(group) !== 'opening')
  })
  const selection = useEngineSelector(engine, ({ block }) => block.findAllSelected())

  useEffect(() => actor.send({ type: 'reducedMotion.changed', reducedMotion }), [actor, reducedMotion])
  useEffect(() => engine.scene.onActiveChanged(() => actor.send({ type: 'scene.changed' })), [engine, actor])
  useEffect(() => {
    // While this is disabled no selection is sent, so none opens a group.
    if (enabled) actor.send({ type: 'selection.changed', selection, around: ancestorGroupsOf(engine, selection) })
  }, [enabled, engine, actor, selection])
  useEffect(() => {
    if (!isRevealed) return
    onSelectionRevealed?.()
    // Emptying the set makes isRevealed false again, so one reveal is told once and the next can
    // be noticed.
    actor.send({ type: 'reveal.done' })
  }, [isRevealed, onSelectionRevealed, actor])
  // All clips are drawn again whenever what they are given is another function.
  const events = useMemo(
    () => ({
      toggle: (group: BlockId) => actor.send({ type: 'chevron.pressed', group }),
      rowsAnimated: (groups: readonly BlockId[]) => actor.send({ type: 'rows.animated', groups }),
      editChanged: (editing: boolean) => actor.send({ type: 'edit.changed', editing }),
    }),
    [actor],
  )
  return { open, motion, selection, ...events }
}
