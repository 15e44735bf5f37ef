import { type Block, destroy } from 'platform/engine-module/scene-form'
import { logoOn } from '../compositions/logoOn'
import type { LogoVersions } from '../plan/DesignPlan'
import { colorOf, pictureOf, showPicture } from './fills'
import { contentsOf, type OpenScene } from './OpenScene'

const filesOf = (logo: LogoVersions | undefined): readonly string[] =>
  Object.values(logo ?? {}).flatMap((version) => (typeof version === 'object' ? version.file : []))

/** Shows a page's logo in the version for the ground that lies behind it by now. That of another brand gives way to it. */
export function suitLogo(
  open: OpenScene,
  page: Block,
  logo: LogoVersions | undefined,
  former: LogoVersions | undefined = logo,
): void {
  const contents = contentsOf(open, page)
  const label = contents.find(({ values }) => values.name === 'Logo ground')
  const ground = colorOf(open.blocks, label ?? page)
  const files = [...filesOf(logo), ...filesOf(former)]
  for (const block of contents) {
    if (block.values.name !== 'Logo' || !files.includes(pictureOf(open, block) ?? '')) continue
    if (!logo) for (const part of [block, label]) part && destroy(open.blocks, part)
    else if (ground) showPicture(open, block, logoOn(logo, ground).file)
  }
}
