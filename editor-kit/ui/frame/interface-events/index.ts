export { useUIEventEmit, useUIEventListener } from './useInterfaceEvents'
