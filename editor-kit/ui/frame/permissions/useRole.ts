/*
 * Hands out the role in effect, along with the configured and the previewed one and the setters
 * for both. Everything is read from the facade's `roles`; no state is kept here.
 */
import type { Role } from 'editor-kit/module'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type RolePermission, roleHasPermission } from './rolePermissions'

interface RoleSettings {
  readonly configuredRole: Role | null
  readonly previewRole: Role | null
  setConfiguredRole(role: Role): void
  setPreviewRole(role: Role | null): void
}

/** The role that counts at this moment. Parts that observe the stores follow it. */
export function useRole(): [role: Role, settings: RoleSettings] {
  const { roles } = useEngineFacade()
  // Array, settings and setters are new at each call, so an effect that depends on them runs at
  // each render.
  return [
    roles.effectiveRole,
    {
      configuredRole: roles.regularRole,
      previewRole: roles.previewRole,
      setConfiguredRole: (role) => roles.setRegularRole(role),
      setPreviewRole: (role) => roles.setPreviewRole(role),
    },
  ]
}

/**
 * Goes by the effective role, where `hasRolePermission` asks the engine's editor.
 */
export const useRolePermission = (permission: RolePermission): boolean =>
  roleHasPermission(useEngineFacade().roles.effectiveRole, permission)
