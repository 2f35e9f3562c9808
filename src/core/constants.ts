export const APP_VERSION = '3.0.0';
export const APP_NAME = 'Quorvane';
export const APP_AUTHOR = 'Tarvelin';
