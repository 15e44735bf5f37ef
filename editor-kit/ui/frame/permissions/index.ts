export { hasRolePermission, type RolePermission, roleHasPermission } from './rolePermissions'
export { useFeature } from './useFeature'
export { useRole, useRolePermission } from './useRole'
export { useScopeAllowed } from './useScopeAllowed'
