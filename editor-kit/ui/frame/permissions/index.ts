export { hasRolePermission, type RolePermission, roleHasPermission } from './rolePermissions'
export { useRole, useRolePermission } from './useRole'
export { useScopeAllowed } from './useScopeAllowed'
