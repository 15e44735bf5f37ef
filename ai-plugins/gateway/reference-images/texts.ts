/**
 * English texts by translation key, merged into the editor's translations by `ImageUrl`. The
 * selection panel replaces `{mimeType}` with the type it found, so the placeholder must keep
 * exactly this spelling.
 */
export const referenceImageTexts = {
  'zv.zelvan.ai.imageSelection.selectImage.label': 'Select Image',
  'zv.zelvan.ai.imageSelection.error.svg': 'SVG images are not supported. Please choose a different image.',
  'zv.zelvan.ai.imageSelection.error.invalidType':
    "Only images are supported. Found '{mimeType}'. Please choose a different image.",
  'zv.zelvan.ai.prompt.referenceImage': 'Reference image',
  'zv.zelvan.ai.prompt.attachSelectedImage': 'Use the image selected on the canvas',
  'zv.zelvan.ai.prompt.images': 'Reference images',
  'zv.zelvan.ai.prompt.addImage': 'Add image',
  'zv.zelvan.ai.prompt.removeImage': 'Remove image',
}
