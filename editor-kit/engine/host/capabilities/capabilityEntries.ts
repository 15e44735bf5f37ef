/*
 * Connects the module's capability calls to one shared CapabilityDetection. A start call returns
 * at once; findings and the completion come later through the module's own functions, with the
 * token that began them. A cancelled run or an unknown group brings no completion.
 */
import type { LocalFiles } from '../localFiles'
import type { ModuleLink } from '../ModuleLink'
import { CapabilityDetection } from './CapabilityDetection'
import { probeLocalFiles } from './probeLocalFiles'

export function capabilityEntries(link: ModuleLink, localFiles: LocalFiles | undefined) {
  const detection = new CapabilityDetection(localFiles && (() => probeLocalFiles(localFiles)))
  return {
    importCapabilityDetect(token: number, groupText: number) {
      const group = link.text(groupText)
      void detection.detect(
        (capability, supported) => link.module.ozm_capability_onProbed(token, capability, supported),
        group,
        token,
        (answered) => link.module.ozm_capability_onProbesComplete(token, group, answered),
      )
    },
    importCapabilityCancel: (token: number) => detection.cancel(token),
  }
}
