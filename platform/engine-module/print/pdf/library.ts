/** What is used here of the library that writes PDFs, which is loaded with the first of them. */
export { PDFDocument, PDFString } from 'pdf-lib'
