/** What web views call their graphics where there is no card. */
const softwareNames = /swiftshader|llvmpipe|softpipe|software|basic render/i

/** Whether the processor draws. Some ways to move pictures then take many times as long as others. */
export function drawsInSoftware(graphics: WebGL2RenderingContext): boolean {
  const details = graphics.getExtension('WEBGL_debug_renderer_info')
  return details !== null && softwareNames.test(String(graphics.getParameter(details.UNMASKED_RENDERER_WEBGL)))
}
