import type { TrelvoEngine } from 'editor-kit/engine'
import type { Role } from 'editor-kit/module'

/** What the interface offers to whom. What may be done to a block is the engine's to say. */
const rolePermissions = {
  'editor/inspect': ['Creator', 'Adopter'],
  'editor/present': ['Presenter'],
  'editor/managePages': ['Creator'],
  'editor/zoom': ['Creator', 'Adopter', 'Presenter'],
  'ui/placeholder': ['Creator'],
  'ui/group': ['Creator'],
  'ui/copyPasteScene': ['Creator'],
  'ui/replaceAssetOnSelect': ['Adopter'],
  'ui/manageExportable': ['Creator'],
  'ui/fixLayers': ['Creator'],
  'ui/inspectScene': ['Creator'],
} satisfies Record<string, readonly Role[]>

export type RolePermission = keyof typeof rolePermissions

export const roleHasPermission = (role: Role, permission: RolePermission): boolean =>
  (rolePermissions[permission] as readonly Role[]).includes(role)

/** For what is no part of the interface: a role that is only tried doesn't count. */
export const hasRolePermission = ({ editor }: Pick<TrelvoEngine, 'editor'>, permission: RolePermission): boolean =>
  roleHasPermission(editor.getRole(), permission)
