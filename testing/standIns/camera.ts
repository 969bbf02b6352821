const allowed = async () => ({ granted: true, canAskAgain: true });

/** The camera in component tests: a host element with its props, which the user has allowed. */
export const camera = {
  CameraView: 'CameraView',
  Camera: { requestCameraPermissionsAsync: jest.fn(allowed), getCameraPermissionsAsync: jest.fn(allowed) },
};
