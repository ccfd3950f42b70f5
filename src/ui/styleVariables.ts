/** The app's only theme. Use these values by their names in `createStyles`, or read them directly. */
export const styleVariables = {
  $backgroundColorDefault: '#FFFFFF',
  $backgroundColorContainer: '#F3F3F3',
  $backgroundColorOverlay: 'hsla(0, 0%, 95%,0.5)',
  $backgroundColorAndroidNavigationOverlay: 'hsla(0, 0%, 100%, 0.9)',
  $backgroundColorLoadingOverlay: 'hsla(0, 0%, 100%, 0.9)',
  $backgroundColorError: '#FF2B2B',
  $backgroundColorInverted: '#000000',
  $backgroundColorDisabled: '#B6B6B6',
  $backgroundColorPressed: '#2E2E2E',
  $textColorPrimary: '#000000',
  $textColorSecondary: '#888888',
  $textColorDisabled: '#B6B6B6',
  $textColorError: '#FF2B2B',
  $textColorSale: '#FF2B2B',
  $textColorInverted: '#FFFFFF',
  $dividerColor: '#F3F3F3',
  $tableBorderColor: '#E8E8E8',
  $containerPadding: 10,
  $gridGutter: 5,
  $gridGutterHalf: 2.5,
  $unit: 5,
  $touchableActiveOpacity: 0.7,
  $disabledOpacity: 0.5,
  $modal: {
    borderWidth: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    shadowOpacity: 0,
  },
} as const;

export const BOTTOM_NAVIGATION_HEIGHT = styleVariables.$unit * 9;
