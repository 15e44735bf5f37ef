/*
 * Decides whether a scope is allowed, from a global table and, where that defers, from the block
 * itself. Choosing a role fills the whole table, and single scopes can be changed afterwards until
 * a role is set again. Names of roles, scopes and values are checked when they come in, and
 * unknown ones throw.
 */
import { need } from 'basics/records'
import type { GlobalScopeValue, Role } from 'editor-kit/module'
import type { Block } from '../document'
import type { Events } from '../frame'
import { Failure } from '../native/Failure'

export const scopes = [
  'editor/select',
  'editor/add',
  'layer/move',
  'layer/resize',
  'layer/rotate',
  'layer/flip',
  'layer/crop',
  'layer/opacity',
  'layer/blendMode',
  'layer/visibility',
  'appearance/adjustments',
  'appearance/filter',
  'appearance/effect',
  'appearance/blur',
  'appearance/shadow',
  'appearance/animation',
  'text/edit',
  'text/character',
  'fill/change',
  'fill/changeType',
  'stroke/change',
  'shape/change',
  'lifecycle/destroy',
  'lifecycle/duplicate',
] as const
export type Scope = (typeof scopes)[number]

const globalScopesOf: Readonly<Record<Role, GlobalScopeValue>> = {
  Creator: 'Allow',
  Adopter: 'Defer',
  Viewer: 'Deny',
  Presenter: 'Deny',
}

/** What a person may do on the canvas and is offered by the interface. API calls are never refused by it. */
export class Permissions {
  role: Role = 'Creator'
  /**
   * Empty only until the constructor sets the first role, which also announces it; `events` must
   * be assigned before.
   */
  private global = new Map<Scope, GlobalScopeValue>()
  private readonly events: Events

  constructor(events: Events) {
    this.events = events
    this.setRole('Creator')
  }

  /** Also the present role puts its global scopes back. */
  setRole(role: Role): void {
    // Checked before anything changes, and for own keys only, so that inherited names such as
    // "toString" are refused too.
    if (!Object.hasOwn(globalScopesOf, role)) throw new Failure(`There is no role "${role}".`)
    this.role = role
    this.global = new Map(scopes.map((scope) => [scope, globalScopesOf[role]]))
    this.events.role.announce(role)
  }

  getGlobal(scope: string): GlobalScopeValue {
    // Finds a value for every valid scope, since `setRole` enters all of them.
    return need(this.global, checkScope(scope))
  }

  setGlobal(scope: string, value: GlobalScopeValue): void {
    if (!['Allow', 'Deny', 'Defer'].includes(value)) throw new Failure(`A scope cannot be set to "${value}".`)
    this.global.set(checkScope(scope), value)
  }

  allows(block: Block, scope: Scope): boolean {
    const global = this.getGlobal(scope)
    // The block has a say only under "Defer", and a scope it does not list counts as refused.
    // Under "Deny", even a block that permits the scope gets false.
    return global === 'Defer' ? (block.values.scopes[scope] ?? false) : global === 'Allow'
  }
}

export function checkScope(name: string): Scope {
  if (!(scopes as readonly string[]).includes(name)) throw new Failure(`There is no scope "${name}".`)
  return name as Scope
}
