export { DesignWorkspace } from './DesignWorkspace'
export { MountedEditors } from './MountedEditors'
