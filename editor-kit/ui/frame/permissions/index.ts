export { hasRolePermission, type RolePermission, rolePermissions } from './rolePermissions'
export { useRole, useRolePermission } from './useRole'
export { useScopeAllowed } from './useScopeAllowed'
