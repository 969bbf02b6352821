import { Component } from 'react';

class CameraView extends Component {
  takePictureAsync = async () => ({ uri: 'file:///cache/photo.jpg' });
  override render = () => null;
}

const allowed = async () => ({ granted: true, canAskAgain: true });

/** The camera in component tests: the user has allowed it, and it keeps its props and takes pictures. */
export const camera = {
  CameraView,
  Camera: { requestCameraPermissionsAsync: jest.fn(allowed), getCameraPermissionsAsync: jest.fn(allowed) },
};
