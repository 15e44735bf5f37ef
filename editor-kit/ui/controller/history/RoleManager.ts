import type { TrelvoEngine } from 'editor-kit/engine'
import type { Role } from 'editor-kit/module'
import type { RoleManager as RoleManagerFace } from 'editor-kit/ui/editor-context'
import { action, computed, makeObservable, observable } from 'mobx'

/** The role in which a person edits, and another one whose view is tried for a while. */
export class RoleManager implements RoleManagerFace {
  previewRole: Role | null = null
  /** What the engine says, until the role is set here or changes there. */
  private knownRole: Role | null = null
  readonly dispose: () => void

  constructor(private readonly editor: TrelvoEngine['editor']) {
    makeObservable<this, 'knownRole' | 'followEngine'>(this, {
      previewRole: observable,
      knownRole: observable,
      effectiveRole: computed,
      setRegularRole: action,
      setPreviewRole: action,
      followEngine: action,
    })
    this.dispose = editor.onRoleChanged(() => this.followEngine())
  }

  get regularRole(): Role {
    return this.knownRole ?? this.editor.getRole()
  }

  /** Leaves a preview as it is, which returns to this role. */
  set regularRole(role: Role) {
    this.knownRole = role
  }

  get effectiveRole(): Role {
    return this.previewRole ?? this.regularRole
  }

  setRegularRole(role: Role): void {
    this.knownRole = role
    this.setPreviewRole(null)
  }

  setPreviewRole(role: Role | null): void {
    this.knownRole = this.regularRole
    this.previewRole = role
    if (this.editor.getRole() !== this.effectiveRole) this.editor.setRole(this.effectiveRole)
  }

  /** The news may be older than the role, which is therefore asked for. */
  private followEngine(): void {
    const role = this.editor.getRole()
    if (role === this.previewRole) return
    this.knownRole = role
    this.previewRole = null
  }
}
