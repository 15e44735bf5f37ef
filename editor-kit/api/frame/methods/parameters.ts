import { array, boolean, integer as integerSchema, min, nonempty, number as numberSchema, string } from 'superstruct'
import { type Color, fromColor } from '../../values/color'
import { blockId, color as colorSchema, isBlockId } from '../../values/schemas'
import type { Schema } from '../checkArgument'
import { findScene, requireScene } from '../currentScene'
import { type AsInEngine, Parameter } from './Parameter'

type Argument<Given = AsInEngine> = Parameter<Given, 'caller'>

const kind =
  (schema: Schema, passes?: (value: unknown) => boolean) =>
  (name: string): Argument =>
    new Parameter({ name, schema, passes })

export const block = kind(blockId, isBlockId)
export const blocks = kind(array(blockId), (value) => Array.isArray(value) && value.every(isBlockId))
export const someBlocks = kind(nonempty(array(blockId)))
export const number = kind(numberSchema(), (value) => typeof value === 'number' && !Number.isNaN(value))
export const integer = kind(integerSchema(), Number.isInteger)
export const index = kind(min(integerSchema(), 0))
export const text = kind(string(), (value) => typeof value === 'string')
export const flag = kind(boolean(), (value) => typeof value === 'boolean')

/** Goes to the engine as it is. */
export const unchecked = <Given = AsInEngine>(name: string): Argument<Given> => new Parameter({ name })

/** Checked by a schema of its own. */
export const matching = <Given = AsInEngine>(name: string, schema: Schema): Argument<Given> =>
  new Parameter({ name, schema })

/** Null goes to the engine unchecked. */
export const blockOrNull = (name: string): Argument =>
  new Parameter({ name, schema: blockId, passes: (value) => value === null || isBlockId(value) })

export const color = (name: string): Argument<Color> => matching<Color>(name, colorSchema).sentAs(fromColor)

/** A colour that only its conversion can refuse. */
export const uncheckedColor = (name: string): Argument<Color> => unchecked<Color>(name).sentAs(fromColor)

export const rgba = [number('r'), number('g'), number('b'), number('a').or(1)] as const

/** The current scene, which the API finds itself. */
export const scene = new Parameter<AsInEngine, 'api'>({
  name: 'scene',
  implied: true,
  convert: (_, engine) => findScene(engine),
})

/** The same where nothing can be done without one. */
export const existingScene = scene.sentAs((_, engine) => requireScene(engine))
