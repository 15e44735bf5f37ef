/*
 * Provides the engine's calls that read and write strokes, and works out the dash lengths that
 * strokes are drawn with. Choosing a style drops the block's own dash list and takes both dash
 * caps from the style's pattern, while setting a list leaves the style as it is. Both readers of
 * dashes go through dashesOf: getStrokeDashArray answers its list as it stands, drawnDashes brings
 * it into pairs first.
 */
import { type AppearanceOperations, type NativeEngine, strokePatterns } from 'editor-kit/module'
import { attach, type Block } from '../document'
import type { Engine } from '../Engine'
import { accessors, keptValue, rgbaAccessors, supporting } from '../properties'

type StrokeOperations = Pick<NativeEngine, Extract<keyof AppearanceOperations, `${string}Stroke${string}`>>

/** The list that was set, else the style's pattern at the present width: a new width must not make a style a custom one. */
function dashesOf({ values }: Block): readonly number[] {
  // An empty list that was set stays empty, as ?? passes over null and undefined only. A pattern
  // part of 2 at a width of 4 gives a dash of 8.
  return (
    values.strokeDashArray ?? strokePatterns[values['stroke/style']].dashes.map((part) => part * values['stroke/width'])
  )
}

/** The same in pairs of on and off, as they are drawn. Without a length above 0 the stroke has no gaps. */
export function drawnDashes(block: Block): readonly number[] {
  const dashes = dashesOf(block)
  if (!dashes.some((length) => length > 0)) return []
  // With an odd count the lengths change roles the second time: [4, 2, 1] becomes 4 on, 2 off, 1
  // on, 4 off, 2 on, 1 off.
  return dashes.length % 2 === 0 ? dashes : [...dashes, ...dashes]
}

export function strokeOperations(engine: Engine): StrokeOperations {
  const { answers, blocks, properties } = engine
  properties.compute('stroke/style', {
    read: ({ values }) => values['stroke/style'],
    // Replaces dash caps that were chosen earlier, so caps that differ from the pattern have to be
    // set after the style.
    write: (block, style) => {
      blocks.write(block, 'stroke/style', style)
      // Null lets dashesOf fall back to the pattern of the new style.
      blocks.write(block, 'strokeDashArray', null)
      blocks.write(block, 'strokeDashStartCap', strokePatterns[style].cap)
      blocks.write(block, 'strokeDashEndCap', strokePatterns[style].cap)
    },
  })
  return {
    ...accessors(engine, 'Stroke', { StrokeEnabled: 'stroke/enabled' }, 'is'),
    ...accessors(engine, 'Stroke', {
      StrokeColor: 'stroke/color',
      StrokeWidth: 'stroke/width',
      StrokeStyle: 'stroke/style',
      StrokePosition: 'stroke/position',
      StrokeCornerGeometry: 'stroke/cornerGeometry',
      StrokeStartCap: 'strokeStartCap',
      StrokeEndCap: 'strokeEndCap',
      StrokeDashStartCap: 'strokeDashStartCap',
      StrokeDashEndCap: 'strokeDashEndCap',
      StrokeDashOffset: 'strokeDashOffset',
      StrokeOverprint: 'strokeOverprint',
    }),
    ...rgbaAccessors(engine, 'Stroke', { StrokeColor: 'stroke/color' }),
    ...answers.results({
      // Both questions are about the block's type, so a stroke that is switched off still counts.
      hasStroke: (id) => blocks.need(id).type.supports.has('Stroke'),
      supportsStroke: (id) => blocks.need(id).type.supports.has('Stroke'),
      getStrokeCap: (id) => supporting(engine, id, 'Stroke').values.strokeStartCap,
      // Writes both ends, whereas getStrokeCap reads the start alone. Where the ends differ, it
      // answers the start's cap.
      setStrokeCap: (id, cap) => {
        const block = supporting(engine, id, 'Stroke')
        blocks.write(block, 'strokeStartCap', keptValue('strokeStartCap', cap))
        blocks.write(block, 'strokeEndCap', keptValue('strokeEndCap', cap))
      },
      setStrokeDashArray: (id, dashes) => blocks.write(supporting(engine, id, 'Stroke'), 'strokeDashArray', dashes),
      getStrokeFill: (id) => supporting(engine, id, 'Stroke').values.strokeFill,
      setStrokeFill: (id, fill) =>
        attach(blocks, supporting(engine, id, 'Stroke'), 'strokeFill', fill === null ? undefined : blocks.need(fill)),
    }),
    ...answers.resultLists({ getStrokeDashArray: (id) => dashesOf(supporting(engine, id, 'Stroke')) }),
  }
}
