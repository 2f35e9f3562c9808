/** `path` is where the PDF was to go, also when that failed. */
export type PdfResult =
  | { readonly success: true; readonly path: string; readonly error?: undefined }
  | { readonly success: false; readonly path: string; readonly error: string };
