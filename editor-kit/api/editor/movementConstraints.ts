import type { BlockId, MovementScope } from 'editor-kit/module'
import { array, integer, number, object, string, union } from 'superstruct'
import { blockId } from '../values/schemas'

/** What a movement constraint is about: one block, or every block of a type. */
export type ConstraintScope = { readonly block: BlockId } | { readonly blockType: string }

/** How far blocks may leave their page, in parts of their own size. Without a scope it is the rule of all others. */
export type MovementConstraint = { readonly overshoot: number } & (ConstraintScope | object)

export const constraints = array(
  union([
    object({ overshoot: number(), block: blockId }),
    object({ overshoot: number(), blockType: string() }),
    object({ overshoot: number() }),
  ]),
)

export const constraintScopes = array(union([object({ block: integer() }), object({ blockType: string() })]))

export function toNativeScopes(scope: ConstraintScope | object): MovementScope[] {
  if ('block' in scope) return [scope.block as BlockId]
  return 'blockType' in scope ? [scope.blockType as string] : []
}
