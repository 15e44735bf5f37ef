import type { Engine } from '../../Engine'
import type { FieldName } from '../../schema'
import type { AssetSources } from '../AssetSources'
import { documentColors } from './documentColors'
import { documentTypefaces } from './documentTypefaces'
import { animateSelected, animations, motionAsset, setTransition, transitions, writeMotion } from './motion'
import { providedSource } from './providedSource'

const ids = {
  colors: 'zv.zelvan.scene.colors',
  typefaces: 'zv.zelvan.document-typefaces',
  animations: 'zv.zelvan.animations',
  transitions: 'zv.zelvan.transitions',
} as const

/** A change of these shows on the cards of animations and transitions. */
const motionFields: ReadonlySet<FieldName> = new Set([
  'selection',
  'inAnimation',
  'loopAnimation',
  'outAnimation',
  'transition',
])

/** The sources that every engine has from the start. */
export function addProvidedSources(engine: Engine, sources: AssetSources): void {
  const { blocks, events, frame } = engine
  sources.add(
    ids.colors,
    providedSource(ids.colors, () => documentColors(engine)),
  )
  sources.add(
    ids.typefaces,
    providedSource(ids.typefaces, () => documentTypefaces(engine)),
  )
  sources.add(
    ids.animations,
    providedSource(ids.animations, () => animations(engine).map((motion) => motionAsset(engine, motion)), {
      // No new block comes of it.
      apply: ({ id }) => void animateSelected(engine, id),
      applyProperty: ({ id }, property) => writeMotion(engine, animations(engine), id, property),
    }),
  )
  sources.add(
    ids.transitions,
    providedSource(ids.transitions, () => transitions().map((motion) => motionAsset(engine, motion)), {
      applyToBlock: ({ id }, block) => setTransition(engine, id, blocks.need(block)),
      applyProperty: ({ id }, property) => writeMotion(engine, transitions(), id, property),
    }),
  )

  const updated = new Set<string>()
  blocks.observe({
    changed: ({ type }, field) => {
      // Their own values show, too, where the cards let one set them.
      const isMotion = type.group === 'animation' || type.group === 'transition'
      if (!isMotion && !motionFields.has(field)) return
      updated.add(ids.animations)
      updated.add(ids.transitions)
    },
  })
  frame.on('layout', () => {
    for (const id of updated) sources.announceUpdate(id)
    updated.clear()
  })
  // Colours change with every movement of a hand: those who list them wait for the step.
  events.history.listen(() => {
    sources.announceUpdate(ids.colors)
    sources.announceUpdate(ids.typefaces)
  })
}
