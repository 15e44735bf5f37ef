import { type Keyframe, matteModes } from 'editor-kit/module'
import { array, boolean, record as byName, literal, nullable, optional, refine, string, type, union } from 'superstruct'
import type { Failure } from '../native/Failure'
import { block, blocks, bool, choice, passing, record, text } from './field'
import { colorForm, finite } from './forms'

const textsByName = byName(string(), string())

const pair = type({ x: finite, y: finite })
const tangent = optional(nullable(pair))
const checkedKinds: readonly string[] = ['Color', 'Float', 'Vec2']

const keyframesForm = array(
  type({
    time: finite,
    value: union([
      type({ type: literal('Color'), value: colorForm }),
      type({ type: literal('Float'), value: finite }),
      type({ type: literal('Vec2'), value: pair }),
      refine(type({ type: string() }), 'other kinds', ({ type }) => !checkedKinds.includes(type)),
    ]),
    easing: optional(nullable(type({ type: string(), out: optional(pair), in: optional(pair) }))),
    spatialIn: tangent,
    spatialOut: tangent,
  }),
)

const stateForm = union([
  type({ type: literal('Ready') }),
  type({ type: literal('Pending'), progress: finite }),
  type({ type: literal('Error'), error: string() }),
])

/** What stands where in the tree, what is attached to what, and what a block is called and allowed. */
export const structureFields = {
  name: text(),
  kind: text(),
  /** Texts by the callers' own keys. */
  metadata: record<Readonly<Record<string, string>>>({}, textsByName),
  /** Scopes that a person has on this block while the global scope is `Defer`. */
  scopes: record<Readonly<Record<string, boolean>>>({}, byName(string(), boolean())),

  parent: block(),
  children: blocks(),
  /** The design block that a fill, shape, effect, blur, animation or transition is attached to. */
  host: block(),
  fill: block(),
  strokeFill: block(),
  shape: block(),
  blur: block(),
  effects: blocks(),
  subshapes: blocks(),
  inAnimation: block(),
  loopAnimation: block(),
  outAnimation: block(),
  transition: block(),

  visible: bool(true),
  clipped: bool(false),
  transformLocked: bool(false),
  highlightingEnabled: bool(true),
  alwaysOnTop: bool(false),
  alwaysOnBottom: bool(false),

  placeholderEnabled: bool(false),
  placeholderBehaviorEnabled: bool(false),
  placeholderControlsOverlayEnabled: bool(false),
  placeholderControlsButtonEnabled: bool(false),

  /** Variables by the property that shows their value. */
  variableBindings: record<Readonly<Record<string, string>>>({}, textsByName),
  transformParent: block(),
  matteSource: block(),
  matteMode: choice(matteModes, 'Alpha'),
  keyframes: record<Readonly<Record<string, { readonly mode: string; readonly points: readonly Keyframe[] }>>>(
    {},
    byName(string(), type({ mode: string(), points: keyframesForm })),
  ),
  importedImage: record<unknown>(null),

  /** Set by whoever loads or makes the block's content; the resources of its fill count beside it. */
  state: passing(record<BlockState>({ type: 'Ready' }, stateForm)),
}

export type BlockState =
  | { readonly type: 'Ready' }
  | { readonly type: 'Pending'; readonly progress: number }
  | { readonly type: 'Error'; readonly error: string; readonly engineError?: Failure }
